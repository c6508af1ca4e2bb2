/*
 * Loads a picture named by the remote configuration and shows it across the page, at a quarter of
 * its width in height.
 */
import { getStaticImage } from "@/api/content/categories"
import { useAuthenticatedQuery } from "@/api/http/authenticatedQuery"
import { Image } from "@/design/Image"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { remoteConfig } from "@/store/slices/remoteConfig"

/**
 * Computed once when the module loads. A window 392 wide gives a picture of 360 by 90.
 */
const WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 32

const useStaticImagesQuery = (slug: string) =>
  useAuthenticatedQuery({
    queryKey: ["staticImages", slug],
    // The slug is also in the key, so each picture is cached by itself; an empty slug sends no
    // request.
    queryFn: ({ token, signal }) => getStaticImage(slug, { token, signal }),
    enabled: !!slug,
  })

/** A picture from the remote configuration, such as the accepted cards. */
export const PaymentImage = () => {
  const { data } = useStaticImagesQuery(
    remoteConfig().getValue("staticPaymentImageSlug").asString(),
  )
  // Takes up no room while loading, after a failure or without an address, so the payment works
  // without it.
  if (!data?.image.url) return null
  return (
    <Image
      source={data.image}
      alt=""
      contentFit="contain"
      style={{ alignSelf: "center", width: WIDTH, height: WIDTH / 4 }}
    />
  )
}
