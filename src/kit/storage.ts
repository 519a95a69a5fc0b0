// The phone's key-value storage: a text as it is and everything else as JSON, since the host reads some keys.
// A missing or unreadable key reads as an empty value.

/** What a full or blocked storage would not take. It is served from here until the app ends. */
const unsaved = new Map<string, string>()
let onUnsaved = () => {}

function keepInMemory(key: string, text: string) {
  if (!unsaved.size) onUnsaved()
  unsaved.set(key, text)
}

export function readText(key: string) {
  try {
    return unsaved.get(key) ?? localStorage.getItem(key) ?? ''
  } catch {
    return ''
  }
}

function readJson(key: string): unknown {
  try {
    return JSON.parse(readText(key))
  } catch {
    return undefined
  }
}

export function readRecord<T extends object>(key: string): Partial<T> {
  const value = readJson(key)
  return value && typeof value === 'object' && !Array.isArray(value) ? value : {}
}

export function readList<T>(key: string): T[] {
  const value = readJson(key)
  return Array.isArray(value) ? value : []
}

export function write(key: string, value: unknown) {
  const text = typeof value === 'string' ? value : JSON.stringify(value)
  try {
    localStorage.setItem(key, text)
    unsaved.delete(key)
  } catch {
    keepInMemory(key, text)
  }
}

export function remove(key: string) {
  try {
    localStorage.removeItem(key)
    unsaved.delete(key)
  } catch {
    keepInMemory(key, '')
  }
}

/** Tells when the storage begins to refuse values. */
export function onStorageFailure(listener: () => void) {
  onUnsaved = listener
}
