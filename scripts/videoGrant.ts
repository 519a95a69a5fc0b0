// Videos go from the phone straight to the storage. The build signs the policy that allows this, so the app carries
// the key's id, the policy and its signature, and never the secret.
import { createHmac } from 'node:crypto'
import { loadEnv, type Plugin, type ResolvedConfig } from 'vite'

const MODULE = 'virtual:video-grant'

/** In bytes: just under 20 MB. */
const LARGEST = 20 * 1024 * 1024 - 1

export function grantOf(settings: Record<string, string | undefined>) {
  const { VIDEO_STORAGE_KEY_ID: keyId, VIDEO_STORAGE_SECRET: secret, VIDEO_STORAGE_FOLDER = '' } = settings
  const timeout = Number(settings.VIDEO_STORAGE_TIMEOUT || 87_600)
  const folder = `${VIDEO_STORAGE_FOLDER}video/`
  if (!keyId || !secret) return { folder, largest: LARGEST }

  const expiration = new Date(Date.now() + timeout * 3_600_000).toISOString()
  const conditions = [
    ['starts-with', '$key', folder],
    ['content-length-range', 0, LARGEST],
  ]
  const policy = Buffer.from(JSON.stringify({ expiration, conditions })).toString('base64')
  const signature = createHmac('sha1', secret).update(policy).digest('base64')
  return { folder, largest: LARGEST, signed: { OSSAccessKeyId: keyId, policy, signature } }
}

export function videoGrant(): Plugin {
  let app: ResolvedConfig
  return {
    name: 'video-grant',
    configResolved: config => void (app = config),
    resolveId: id => (id === MODULE ? `\0${MODULE}` : undefined),
    load(id) {
      if (id !== `\0${MODULE}`) return
      return `export default ${JSON.stringify(grantOf(loadEnv(app.mode, app.envDir, 'VIDEO_STORAGE_')))}`
    },
  }
}
