/** Whether a fix has failed because the user does not allow the app to know where the phone is. */
export const isRefusal = (error: unknown) =>
  error instanceof GeolocationPositionError && error.code === error.PERMISSION_DENIED
