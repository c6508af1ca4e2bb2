/*
 * Builds a complete HTML page that imitates a video player with a slideshow. The server writes one
 * section for each text, and the script in the page then shows one at a time by a clock of its
 * own, which runs only while playing.
 */
import { type Entry, type Library, Reference } from "./library.ts"

/**
 * Used for the server's template and, through it, in the page's script. It is shorter than the 9 s
 * zoom in the styles, so a picture is still moving when the next one replaces it.
 */
const SECONDS_A_SCENE = 7

/**
 * Replaces in a single pass, so the & of a new entity isn't escaped again: "<" becomes "&#60;".
 */
const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`)

/** A page that plays a video: pictures in slow motion, each with a line of text. */
export const videoPage = (library: Library, video: Entry, language: string) => {
  // Accepts one picture or a list, and skips whatever isn't a reference.
  const pictures = [video.pictures]
    .flat()
    .flatMap(each => (each instanceof Reference ? [String(library.entry(each).url)] : []))
  // Pictures repeat when there are fewer of them than texts: with two, the third text gets the
  // first picture again.
  const scenes = [video.scenes].flat().map(
    (text, index) => `<section style="background-image:url(${pictures[index % pictures.length]})">
  <p>${escapeHtml(String(text))}</p></section>`,
  )
  return `<!doctype html>
<html lang="${language}"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(String(video.title))}</title>
<style>
  * { margin: 0; box-sizing: border-box }
  body { background: #073735; overflow: hidden; font: 600 max(15px, 3.4vw)/1.4 Manrope, system-ui, sans-serif }
  section { position: absolute; inset: 0; background: center/cover; opacity: 0; transition: opacity 1s, transform 9s linear }
  section.on { opacity: 1; transform: scale(1.08) }
  p { position: absolute; inset: auto 0 0; padding: 12% 8% 9%; color: #fff; text-align: center;
    background: linear-gradient(#07373500, #073735e6) }
  button { position: absolute; inset: 0; width: 100%; border: 0; background: none; color: #fff; font-size: 56px; cursor: pointer }
  i { position: absolute; left: 0; bottom: 0; height: 4px; background: #ffca94 }
</style>
${scenes.join("\n")}
<i></i><button aria-label="Play">▶</button>
<script>
  const scenes = document.querySelectorAll("section"), bar = document.querySelector("i"), button = document.querySelector("button")
  const length = scenes.length * ${SECONDS_A_SCENE}
  let time = 0, playing = false
  const show = () => {
    scenes.forEach((scene, index) => scene.classList.toggle("on", index === Math.min(Math.floor(time / ${SECONDS_A_SCENE}), scenes.length - 1)))
    bar.style.width = (100 * time) / length + "%"
    button.textContent = playing ? "" : "▶"
    button.ariaLabel = playing ? "Pause" : "Play"
  }
  button.onclick = () => { playing = !playing; if (playing && time >= length) time = 0; show() }
  setInterval(() => { if (!playing) return; time += 0.1; if (time >= length) playing = false; show() }, 100)
  show()
</script></html>`
}
