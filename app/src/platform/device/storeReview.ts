const loadReview = () => import("expo-store-review")

/** Whether the store can ask for a rating inside the app. */
export const canReview = async () => (await loadReview()).isAvailableAsync()

export const requestReview = async () => (await loadReview()).requestReview()
