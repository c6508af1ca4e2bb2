/**
 * Builds a dialog from plain DOM elements over the whole page, and settles its promise with the
 * text of the pressed button. The buttons are the only way out: a press beside the sheet does
 * nothing, and with no choices the promise stays pending. Calls share no state, so two of them put
 * two backdrops on the page.
 */
const BACKDROP = `position: fixed; z-index: 2147483646; inset: 0; display: flex; align-items: flex-end;
  background: #0006`
const SHEET = `width: 100%; box-sizing: border-box; padding: 24px 16px 32px; border-radius: 24px 24px 0 0;
  border-top: 8px dashed #b45309; background: #fff; font: 16px/1.4 system-ui, sans-serif; color: #211c36;
  display: flex; flex-direction: column; gap: 12px`
const BUTTON = `min-height: 48px; border: 0; border-radius: 24px; background: #211c36; color: #fff;
  font: inherit; font-weight: 600; cursor: pointer`

/**
 * Shows a sheet, marked as a test, in place of one of the system or a vendor. Resolves with the
 * button that was pressed.
 */
export const askInTestSheet = <Choice extends string>(
  title: string,
  lines: string[],
  choices: readonly Choice[],
) =>
  new Promise<Choice>(resolve => {
    const backdrop = document.createElement("div")
    backdrop.style.cssText = BACKDROP
    const sheet = document.createElement("div")
    sheet.style.cssText = SHEET
    sheet.role = "dialog"
    sheet.ariaLabel = title
    sheet.dataset.testid = "testSheet"
    const heading = document.createElement("strong")
    heading.textContent = title
    sheet.append(heading)
    for (const line of lines) {
      const text = document.createElement("div")
      // Set as text, so markup in a line is shown and not run.
      text.textContent = line
      sheet.append(text)
    }
    for (const choice of choices) {
      const button = document.createElement("button")
      button.style.cssText = BUTTON
      button.textContent = choice
      button.addEventListener("click", () => {
        // The backdrop holds the sheet, so this takes everything away before the caller goes on.
        backdrop.remove()
        resolve(choice)
      })
      sheet.append(button)
    }
    backdrop.append(sheet)
    document.body.append(backdrop)
  })
