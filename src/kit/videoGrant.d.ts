/** What the build allows the app to put into the video storage; see `scripts/videoGrant.ts`. */
declare module 'virtual:video-grant' {
  const grant: {
    /** Every key must begin with this. */
    folder: string
    /** In bytes. */
    largest: number
    /** The form fields that prove it. A build without a key pair has none. */
    signed?: Record<string, string>
  }
  export default grant
}
