import { defineAsyncComponent, shallowReactive, type Component } from 'vue'
import { offerRelease } from '@/kit/navigation/release'
import { pause } from '@/kit/navigation/startAgain'

export interface LateCode<Code> {
  readonly code?: Code
  readonly failed: boolean
  fetch(): Promise<void>
}

/** Code that is fetched when it is first needed. `<Late>` holds its place meanwhile, and can try again. */
export function late<Code>(load: () => Promise<{ default: Code }>): LateCode<Code> {
  const part = shallowReactive({ code: undefined as Code | undefined, failed: false, fetch })

  async function fetch() {
    if (part.code) return
    part.failed = false
    // The frame that is about to be drawn goes first.
    await new Promise(requestAnimationFrame)
    part.code = (await load().catch(() => undefined))?.default ?? part.code
    part.failed = !part.code
    if (part.failed) void offerRelease()
  }

  return part
}

/** A component that comes later and holds no place, so nobody can ask for it again: it tries by itself until it is there. */
export const lateComponent = <Part extends Component>(loader: () => Promise<{ default: Part }>) =>
  defineAsyncComponent({
    loader,
    onError: (_, retry, __, tries) => void pause(tries - 1).then(retry),
  })
