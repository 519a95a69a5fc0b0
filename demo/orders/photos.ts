import { field, type Call } from '../protocol/call'

/** The pictures of a form, sent as a list or joined by ",". A failed upload comes as an empty entry. */
export const photosIn = (call: Call, name: string) => field(call, name).split(',').filter(Boolean)
