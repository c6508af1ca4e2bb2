/*
 * Plays animations in browsers with a WebAssembly player that all views share. The first view to
 * mount starts loading it, and each view renders an empty box until it is ready. Failures of the
 * player and of the animation itself both end in `onError`.
 */
import { type DotLottie, DotLottieReact, setWasmUrl } from "@lottiefiles/dotlottie-react"
import playerAddress from "@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm"
import { useEffect, useRef, useState } from "react"
import { View } from "react-native"
import type { AnimationViewProps } from "./animationView.types"

/**
 * Loads the player with its own copy of the code, which it would otherwise fetch from a public
 * host.
 */
const loadPlayer = async () => {
  const answer = await fetch(playerAddress)
  const code = await answer.arrayBuffer()
  // Fetch doesn't reject for an error page, so the bytes are checked before they are used as code.
  if (!WebAssembly.validate(code)) throw new Error("The player of animations is missing")
  setWasmUrl(URL.createObjectURL(new Blob([code], { type: "application/wasm" })))
}

let player: Promise<void> | undefined

const getPlayer = () => {
  // Concurrent views share one promise. A failure clears it, so that the next view to mount tries
  // again.
  player ??= loadPlayer().catch(error => {
    player = undefined
    throw error
  })
  return player
}

const AnimationView = ({
  source,
  autoPlay = false,
  loop = false,
  resizeMode = "contain",
  onFinish,
  onError,
  style,
}: AnimationViewProps) => {
  const [isReady, setIsReady] = useState(false)
  const [animation, setAnimation] = useState<DotLottie | null>(null)
  const listeners = useRef({ onFinish, onError })
  // Refreshed on each render, so the effects call the latest callbacks without subscribing again.
  listeners.current = { onFinish, onError }

  useEffect(() => {
    getPlayer().then(
      () => setIsReady(true),
      () => listeners.current.onError?.(),
    )
  }, [])

  // The player's instance arrives through the ref callback after it renders, so this runs again
  // once it is there.
  useEffect(() => {
    const finish = () => listeners.current.onFinish?.()
    const fail = () => listeners.current.onError?.()
    animation?.addEventListener("complete", finish)
    animation?.addEventListener("loadError", fail)
    return () => {
      animation?.removeEventListener("complete", finish)
      animation?.removeEventListener("loadError", fail)
    }
  }, [animation])

  const address = typeof source.uri === "string" ? source.uri : undefined
  return (
    <View style={style}>
      {isReady && (
        <DotLottieReact
          dotLottieRefCallback={setAnimation}
          src={address}
          data={address ? undefined : source}
          autoplay={autoPlay}
          loop={loop}
          layout={{ fit: resizeMode, align: [0.5, 0.5] }}
        />
      )}
    </View>
  )
}

export default AnimationView
