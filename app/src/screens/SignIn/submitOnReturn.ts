/** Props that let the keyboard's return key submit a form, without closing the keyboard. */
export const submitOnReturn = (submit: () => unknown, isSubmitting: boolean) => ({
  // Browsers don't know the newer `submitBehavior`.
  blurOnSubmit: false,
  onSubmitEditing: () => {
    if (!isSubmitting) submit()
  },
})
