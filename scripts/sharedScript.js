// Stands in the page in place of the script tag of what several screens share: loads that script
// with the first one that uses it.
;(() => {
  const address = SHARED
  const users = USERS
  let load
  let shared

  const loadShared = () => {
    shared ??= new Promise((done, fail) => {
      const script = document.createElement("script")
      script.src = address
      script.onload = done
      script.onerror = () => {
        shared = undefined
        script.remove()
        fail(new Error(`Failed to load ${address}`))
      }
      document.head.append(script)
    })
    return shared
  }

  window.__loadSharedScript = loadShared
  Object.defineProperty(window, "__loadBundleAsync", {
    get: () =>
      load && (path => (users.includes(path) ? loadShared().then(() => load(path)) : load(path))),
    set: value => {
      load = value
    },
  })
})()
