// What a post shows beside its words: up to nine pictures, or one video. Each goes up as soon as it is picked.
import { computed, onScopeDispose, reactive, ref } from 'vue'
import { chooseVideo, pickedFile } from '@/kit/media'
import { showLoading, toast } from '@/kit/notices/toast'
import { fitsStorage, storeVideo } from '@/kit/videoStorage'
import { useAttachments, type Attachment } from '@/ui/attachments/attachments'

export function useMedia() {
  const attachments = useAttachments(9)
  const video = ref<Attachment>()
  const isVideoGoingUp = computed(() => video.value !== undefined && video.value.address === undefined)
  let sending: AbortController | undefined
  let hideLoading = () => {}

  async function pickVideo() {
    const path = await chooseVideo()
    if (!path) return toast('请选择本地视频进行上传')
    const file = pickedFile(path)!
    if (!fitsStorage(file)) return toast('文件限制20M')

    sending = new AbortController()
    const { signal } = sending
    video.value = { path }
    hideLoading = showLoading('上传中')
    const address = await storeVideo(file, signal).catch(() => null)
    hideLoading()
    if (signal.aborted) return
    video.value = { path, address }
    if (address) toast('上传成功', { icon: 'success' })
    else toast('上传')
  }

  function removeVideo() {
    hideLoading()
    sending?.abort()
    video.value = undefined
  }
  onScopeDispose(removeVideo)

  /** For the request: its `type` is "2" with a video, "1" with pictures and "0" with neither. */
  function toSend() {
    if (video.value) return { type: '2', files: video.value.address ? [video.value.address] : [] }
    return { type: attachments.pictures.length ? '1' : '0', files: attachments.addresses }
  }

  const uploading = computed(() => attachments.uploading || isVideoGoingUp.value)
  const hasFailed = computed(() => video.value?.address === null || attachments.addresses.includes(null))
  return reactive({ attachments, video, uploading, hasFailed, pickVideo, removeVideo, toSend })
}

export type Media = ReturnType<typeof useMedia>
