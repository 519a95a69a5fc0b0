// The city on the map: 青澜市, made up, around one centre. Coordinates are GCJ-02.

export interface Point {
  lng: number
  lat: number
}

export const CENTRE: Point = { lng: 120.16, lat: 30.27 }

const METRES_A_DEGREE = { lng: 96_150, lat: 111_200 }

/** The point so many metres east and north of the centre. */
export const at = (east: number, north: number): Point => ({
  lng: Number((CENTRE.lng + east / METRES_A_DEGREE.lng).toFixed(6)),
  lat: Number((CENTRE.lat + north / METRES_A_DEGREE.lat).toFixed(6)),
})

export const metresBetween = (a: Point, b: Point) =>
  Math.round(Math.hypot((a.lng - b.lng) * METRES_A_DEGREE.lng, (a.lat - b.lat) * METRES_A_DEGREE.lat))

/** A distance as the server words it: "850m", "1.2km". */
export const distanceLabel = (metres: number) =>
  metres < 1000 ? `${metres}m` : `${(metres / 1000).toFixed(1)}km`

/** Whoever tries the demo from elsewhere in the world stands at the city's centre. */
export const intoCity = (point: Point) => (metresBetween(point, CENTRE) < 30_000 ? point : CENTRE)

const place = (name: string, district: string, address: string, east: number, north: number) => ({
  name,
  district: `青澜市${district}`,
  address,
  ...at(east, north),
})

export const places = [
  place('青澜广场', '湖滨区', '中山路1号', 0, 0),
  place('梧桐里小区', '湖滨区', '梧桐街26号', 190, 160),
  place('云杉大厦', '湖滨区', '中山路88号', -170, 240),
  place('市图书馆', '湖滨区', '文澜路12号', -150, -210),
  place('桂花新村', '湖滨区', '桂花巷7号', 330, -270),
  place('青澜市第一医院', '湖滨区', '健康路120号', -560, 90),
  place('湖滨公园', '湖滨区', '环湖东路3号', 610, 420),
  place('湖滨实验小学', '湖滨区', '学士路45号', 120, 680),
  place('老街口步行街', '城南区', '老街口18号', -380, -720),
  place('南门菜市场', '城南区', '南门大街66号', 260, -980),
  place('锦绣花园', '城南区', '锦绣路200号', -1050, -860),
  place('青澜大学', '学府区', '学府大道1号', 1500, 1300),
  place('星火科技园', '学府区', '创业路9号', 1900, 300),
  place('青澜火车站', '城北区', '站前路1号', -900, 2200),
  place('白鹭山度假村', '白鹭区', '白鹭山路999号', 9000, 7000),
]
