/** Lets the keyboard's return key send a form, once at a time; the keyboard stays. */
export const submitOnReturn = (submit: () => unknown, isSubmitting: boolean) => ({
  // The newer `submitBehavior` means nothing to browsers.
  blurOnSubmit: false,
  onSubmitEditing: () => {
    if (!isSubmitting) submit()
  },
})
