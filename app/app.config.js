/**
 * The phone apps. Settings that are needed while they are built, all optional:
 * - APP_ID: the name under which the stores know the app
 * - BUILD_NUMBER: a whole number, higher with each build that goes to the stores
 * - GOOGLE_SERVICES_ANDROID, GOOGLE_SERVICES_IOS: files of the push and remote-configuration service
 * - SENTRY_ORG, SENTRY_PROJECT and the secret SENTRY_AUTH_TOKEN: where crash reports find the sources
 * - UPDATES_URL with UPDATES_CERTIFICATE (a file): where newer scripts come from, and who signs them
 * The app's own settings, EXPO_PUBLIC_..., are listed in src/platform/start/buildEnv.ts.
 */
const { existsSync, readdirSync, readFileSync } = require("node:fs")
const path = require("node:path")

const { loadModuleSync } = require("@expo/require-utils")
const { withAndroidManifest, withAndroidStyles } = require("expo/config-plugins")

const permissions = require("./permissionTexts.json")
const { version } = require("./package.json")

const { DYNAMIC_LINKS } = loadModuleSync(path.join(__dirname, "src/navigation/linkPaths.ts"))

/** The links of the tools, which stand in their definitions. */
const readToolLinks = () => {
  const screens = path.join(__dirname, "src/screens")
  return readdirSync(screens).flatMap(family => {
    const file = path.join(screens, family, "register.ts")
    const definitions = existsSync(file) ? readFileSync(file, "utf8") : ""
    return [...definitions.matchAll(/^ {2}linkNames: (\[.*\]),$/gm)].flatMap(([, names]) =>
      JSON.parse(names).map(name => `/${name}`),
    )
  })
}

const {
  APP_ID = "example.qel.app",
  BUILD_NUMBER = "1",
  GOOGLE_SERVICES_ANDROID,
  GOOGLE_SERVICES_IOS,
  SENTRY_ORG,
  SENTRY_PROJECT,
  UPDATES_URL,
  UPDATES_CERTIFICATE,
  EXPO_PUBLIC_DYNAMIC_LINK_HOST = "link.qel.example",
  EXPO_PUBLIC_SHORT_LINK_HOST = "go.qel.example",
  EXPO_PUBLIC_WEB_SITE_HOST = "www.qel.example",
  EXPO_PUBLIC_SHORT_WEB_HOST = "qel.example",
} = process.env

/** Hosts that exist for the app's links alone. */
const LINK_HOSTS = [EXPO_PUBLIC_DYNAMIC_LINK_HOST, EXPO_PUBLIC_SHORT_LINK_HOST]
/** Our website: the app opens the pages that it has itself, and leaves the others to the browser. */
const WEB_HOSTS = [EXPO_PUBLIC_WEB_SITE_HOST, EXPO_PUBLIC_SHORT_WEB_HOST]

/** Android joins every host of a filter with every path of it. */
const openLinks = (hosts, paths) => ({
  action: "VIEW",
  autoVerify: true,
  category: ["BROWSABLE", "DEFAULT"],
  data: [...hosts.map(host => ({ scheme: "https", host })), ...paths.map(path => ({ path }))],
})

const PAPER = "#F8F2E9"

/** Permissions that libraries declare for features this app doesn't have. */
const REFUSED_PERMISSIONS = [
  // Pictures are chosen in the system's picker, which shows the app those alone.
  "READ_MEDIA_IMAGES",
  "READ_MEDIA_VIDEO",
  "READ_MEDIA_AUDIO",
  "READ_MEDIA_VISUAL_USER_SELECTED",
  // Reminders may come a little late.
  "SCHEDULE_EXACT_ALARM",
  "SYSTEM_ALERT_WINDOW",
  "ACCESS_NOTIFICATION_POLICY",
]

/** Apps that ours asks for, because not every phone can write mails or make calls. */
const ASKED_SCHEMES = ["mailto", "tel"]

/** Android only tells whether another app is there if the manifest names it. */
const withAskedSchemes = config =>
  withAndroidManifest(config, result => {
    const { manifest } = result.modResults
    const [known = {}] = manifest.queries ?? []
    const intents = ASKED_SCHEMES.map(scheme => ({
      action: [{ $: { "android:name": "android.intent.action.VIEW" } }],
      data: [{ $: { "android:scheme": scheme } }],
    }))
    manifest.queries = [{ ...known, intent: [...(known.intent ?? []), ...intents] }]
    return result
  })

/** The app has no dark look: the system's dialogs, menus and date pickers stay light with it. */
const withLightDialogs = config =>
  withAndroidStyles(config, result => {
    for (const style of result.modResults.resources.style ?? [])
      style.$.parent = style.$.parent?.replace(".DayNight.", ".Light.")
    return result
  })

const hasGoogleServices = !!GOOGLE_SERVICES_ANDROID && !!GOOGLE_SERVICES_IOS
const googlePlugins = hasGoogleServices
  ? [
      "@react-native-firebase/app",
      ["@react-native-firebase/messaging", { android: { notificationIcon: "notification_icon" } }],
      "@react-native-google-signin/google-signin",
    ]
  : []

/** Uploads the source maps of each build, so that crash reports name lines of the source. */
const reportPlugins =
  SENTRY_ORG && SENTRY_PROJECT
    ? [["@sentry/react-native/expo", { organization: SENTRY_ORG, project: SENTRY_PROJECT }]]
    : []

/** A script of unknown origin never runs: without a certificate there are no updates. */
const hasSignedUpdates = !!UPDATES_URL && !!UPDATES_CERTIFICATE
const updates = hasSignedUpdates
  ? {
      url: UPDATES_URL,
      // The app checks for updates itself, and announces the restart.
      checkAutomatically: "ON_ERROR_RECOVERY",
      codeSigningCertificate: UPDATES_CERTIFICATE,
      codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
    }
  : { enabled: false }

/** @type {import("expo/config").ExpoConfig} */
module.exports = {
  name: "Qel",
  slug: "qel",
  version,
  scheme: "qelhub",
  // Screens stay upright by themselves, and videos turn.
  orientation: "default",
  icon: "./assets/icon.png",
  platforms: ["android", "ios", "web"],
  runtimeVersion: { policy: "appVersion" },
  updates,
  extra: { hasSignedUpdates },
  locales: permissions.translations,
  android: {
    package: APP_ID,
    versionCode: Number(BUILD_NUMBER),
    blockedPermissions: REFUSED_PERMISSIONS.map(name => `android.permission.${name}`),
    googleServicesFile: hasGoogleServices ? GOOGLE_SERVICES_ANDROID : undefined,
    adaptiveIcon: {
      foregroundImage: "./assets/icon-foreground.png",
      monochromeImage: "./assets/icon-monochrome.png",
      backgroundColor: PAPER,
    },
    intentFilters: [
      openLinks(LINK_HOSTS, []),
      openLinks(WEB_HOSTS, [...Object.values(DYNAMIC_LINKS), ...readToolLinks()]),
    ],
  },
  ios: {
    bundleIdentifier: APP_ID,
    buildNumber: BUILD_NUMBER,
    // Signing in and HTTPS, which need no export licence.
    config: { usesNonExemptEncryption: false },
    googleServicesFile: hasGoogleServices ? GOOGLE_SERVICES_IOS : undefined,
    supportsTablet: false,
    userInterfaceStyle: "light",
    usesAppleSignIn: true,
    associatedDomains: [...LINK_HOSTS, ...WEB_HOSTS].map(host => `applinks:${host}`),
    entitlements: { "aps-environment": "production" },
    infoPlist: {
      ...permissions.english,
      CFBundleAllowMixedLocalizations: true,
      LSApplicationQueriesSchemes: ASKED_SCHEMES,
      UIBackgroundModes: ["remote-notification"],
    },
  },
  web: { bundler: "metro", output: "single", favicon: "./assets/favicon.png" },
  plugins: [
    withAskedSchemes,
    withLightDialogs,
    "expo-apple-authentication",
    // Recordings go on while the phone is locked.
    ["expo-audio", { enableBackgroundPlayback: true, recordAudioAndroid: false }],
    "expo-background-task",
    // The push service's libraries can't be linked statically.
    ["expo-build-properties", { ios: { useFrameworks: "dynamic" } }],
    ["expo-calendar", { remindersPermission: false }],
    "expo-camera",
    "expo-font",
    "expo-image",
    "expo-image-picker",
    "expo-local-authentication",
    "expo-localization",
    // Pictures are only added to the library.
    ["expo-media-library", { granularPermissions: [] }],
    ["expo-screen-orientation", { initialOrientation: "PORTRAIT_UP" }],
    "expo-secure-store",
    [
      "expo-splash-screen",
      { image: "./assets/launch.png", imageWidth: 116, backgroundColor: PAPER },
    ],
    "expo-updates",
    // Needed by the player's notification.
    ["expo-video", { supportsBackgroundPlayback: true }],
    "@react-native-community/datetimepicker",
    [
      "react-native-notify-kit",
      {
        android: {
          icons: [
            { name: "notification_icon", path: "./assets/notification-icon.png", type: "small" },
          ],
        },
      },
    ],
    ...googlePlugins,
    ...reportPlugins,
  ],
}
