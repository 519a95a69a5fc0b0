// The pictures of a form. Each shows as soon as it is picked, and gets its own address when it has gone up,
// however batches overlap and whatever is removed meanwhile.
import { computed, reactive, ref } from 'vue'
import { chooseImage } from '@/kit/media'
import { toast } from '@/kit/notices/toast'
import { upload } from '@/service/upload'

export interface Attachment {
  /** On the phone. */
  path: string
  /** On the server: null if the upload failed, and nothing while it runs. */
  address?: string | null
}

export function useAttachments(most: number) {
  const pictures = ref<Attachment[]>([])

  async function pick() {
    if (pictures.value.length >= most) return
    const paths = await chooseImage({ multiple: most - pictures.value.length > 1 })
    if (pictures.value.length + paths.length > most) return toast(`最多上传${most}张图片`, { ms: 2000 })
    if (!paths.length) return

    const batch = paths.map(path => reactive<Attachment>({ path }))
    pictures.value.push(...batch)
    const addresses = await upload(paths)
    batch.forEach((picture, place) => (picture.address = addresses[place] ?? null))
  }

  return reactive({
    pictures,
    isFull: computed(() => pictures.value.length >= most),
    /** A form sends nothing while this holds: it would go without its pictures. */
    uploading: computed(() => pictures.value.some(({ address }) => address === undefined)),
    /** In the order shown; null where an upload failed. */
    addresses: computed(() => pictures.value.map(({ address }) => address ?? null)),
    pick,
    remove: (place: number) => void pictures.value.splice(place, 1),
  })
}

export type Attachments = ReturnType<typeof useAttachments>
