// The video storage's guard: a form upload needs a policy that was signed with the storage's secret, and must keep to it.
import { createHmac } from 'node:crypto'
import { now } from './state'

type Condition =
  ['starts-with', '$key', start: string] | ['content-length-range', least: number, most: number]

export function isAllowed(form: Record<string, unknown>, key: string, size: number) {
  const { VIDEO_STORAGE_KEY_ID: keyId, VIDEO_STORAGE_SECRET: secret } = process.env
  const policy = String(form.policy)
  if (!secret || form.OSSAccessKeyId !== keyId) return false
  if (form.signature !== createHmac('sha1', secret).update(policy).digest('base64')) return false

  const { expiration, conditions } = JSON.parse(Buffer.from(policy, 'base64').toString())
  const holds = (condition: Condition) =>
    condition[0] === 'starts-with'
      ? key.startsWith(condition[2])
      : size >= condition[1] && size <= condition[2]
  return Date.parse(expiration) > now() * 1000 && conditions.every(holds)
}
