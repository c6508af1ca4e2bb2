const SHOWN_FOR = 5000

const STYLE = `position: fixed; z-index: 2147483647; top: 8px; left: 8px; right: 8px; padding: 12px 16px;
  border: 0; border-radius: 16px; background: #fff; box-shadow: 0 4px 24px #0004; cursor: pointer;
  font: 14px system-ui, sans-serif; text-align: left; color: #211c36`

/**
 * Shows a banner over the page, like the system's on a phone. Returns a function that removes it.
 */
export const showBanner = (title: string, body: string, onPress: () => void) => {
  const banner = document.createElement("button")
  banner.style.cssText = STYLE
  banner.dataset.testid = "notification"
  const heading = document.createElement("strong")
  heading.textContent = title
  const text = document.createElement("div")
  text.textContent = body
  banner.append(heading, text)
  banner.addEventListener("click", onPress)
  document.body.append(banner)
  const hide = () => banner.remove()
  setTimeout(hide, SHOWN_FOR)
  return hide
}
