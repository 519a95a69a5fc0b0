// The build's settings. The README lists them; the defaults fit the demo city on the app's own address.
const site = import.meta.env.VITE_SITE_URL || `${location.origin}/`

export const settings = {
  site,
  service: import.meta.env.VITE_SERVICE_URL || `${site}api.php`,
  fallbackToken: import.meta.env.VITE_FALLBACK_TOKEN || '',
  mapService: import.meta.env.VITE_MAP_URL || `${site}map/`,
  mapTiles: import.meta.env.VITE_MAP_TILES_URL || `${site}map/tiles/{z}/{x}/{y}`,
  mapKey: import.meta.env.VITE_MAP_KEY || '',
  fallbackPoint: import.meta.env.VITE_FALLBACK_POINT || '120.16,30.27',
  fallbackPlace: import.meta.env.VITE_FALLBACK_PLACE || '青澜广场',
  videoStorage: import.meta.env.VITE_VIDEO_STORAGE_URL || `${site}videos/`,
  outsideOpener: import.meta.env.VITE_OUTSIDE_OPENER || 'outside',
  fixedMobile: import.meta.env.VITE_FIXED_MOBILE || '13800000001',
  presetPosition: import.meta.env.VITE_PRESET_POSITION || '',
} satisfies Record<string, string>

/** Whether this build runs beside the demo city, where no payment or share is real. A release never does. */
export const hasDemoCity = ['demo', 'test'].includes(import.meta.env.MODE)
