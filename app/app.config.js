/**
 * The phone apps. Settings that are needed while they are built, all optional:
 * - APP_ID: the name under which the stores know the app
 * - GOOGLE_SERVICES_ANDROID, GOOGLE_SERVICES_IOS: files of the push and remote-configuration service
 * - UPDATES_URL with UPDATES_CERTIFICATE (a file): where newer scripts come from, and who signs them
 * The app's own settings, EXPO_PUBLIC_..., are listed in src/platform/start/buildEnv.ts.
 */
const { withAndroidManifest } = require("expo/config-plugins")

const permissions = require("./permissionTexts.json")
const { version } = require("./package.json")

const {
  APP_ID = "example.qel.app",
  GOOGLE_SERVICES_ANDROID,
  GOOGLE_SERVICES_IOS,
  UPDATES_URL,
  UPDATES_CERTIFICATE,
  EXPO_PUBLIC_DYNAMIC_LINK_HOST = "link.qel.example",
  EXPO_PUBLIC_SHORT_LINK_HOST = "go.qel.example",
  EXPO_PUBLIC_WEB_SITE_HOST = "www.qel.example",
  EXPO_PUBLIC_SHORT_WEB_HOST = "qel.example",
} = process.env

const LINK_HOSTS = [
  EXPO_PUBLIC_DYNAMIC_LINK_HOST,
  EXPO_PUBLIC_SHORT_LINK_HOST,
  EXPO_PUBLIC_WEB_SITE_HOST,
  EXPO_PUBLIC_SHORT_WEB_HOST,
]
const PAPER = "#F8F2E9"

/** Apps that ours asks for, because not every phone can write mails or make calls. */
const ASKED_SCHEMES = ["mailto", "tel"]

/** Android answers only for apps of which it knows that they are asked for. */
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

const hasGoogleServices = !!GOOGLE_SERVICES_ANDROID && !!GOOGLE_SERVICES_IOS
const googlePlugins = hasGoogleServices
  ? [
      "@react-native-firebase/app",
      ["@react-native-firebase/messaging", { android: { notificationIcon: "notification_icon" } }],
      "@react-native-google-signin/google-signin",
    ]
  : []

/** A script of unknown origin never runs: without a certificate there are no updates. */
const hasSignedUpdates = !!UPDATES_URL && !!UPDATES_CERTIFICATE
const updates = hasSignedUpdates
  ? {
      url: UPDATES_URL,
      // The app looks by itself, and says when it restarts.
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
    googleServicesFile: hasGoogleServices ? GOOGLE_SERVICES_ANDROID : undefined,
    adaptiveIcon: {
      foregroundImage: "./assets/icon-foreground.png",
      monochromeImage: "./assets/icon-monochrome.png",
      backgroundColor: PAPER,
    },
    intentFilters: [
      {
        action: "VIEW",
        autoVerify: true,
        category: ["BROWSABLE", "DEFAULT"],
        data: LINK_HOSTS.map(host => ({ scheme: "https", host })),
      },
    ],
  },
  ios: {
    bundleIdentifier: APP_ID,
    googleServicesFile: hasGoogleServices ? GOOGLE_SERVICES_IOS : undefined,
    supportsTablet: false,
    userInterfaceStyle: "light",
    usesAppleSignIn: true,
    associatedDomains: LINK_HOSTS.map(host => `applinks:${host}`),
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
    "expo-apple-authentication",
    // Recordings go on while the phone is locked.
    ["expo-audio", { enableBackgroundPlayback: true, recordAudioAndroid: false }],
    "expo-background-task",
    "expo-build-properties",
    "expo-camera",
    "expo-font",
    "expo-image",
    "expo-image-picker",
    "expo-local-authentication",
    "expo-localization",
    ["expo-screen-orientation", { initialOrientation: "PORTRAIT_UP" }],
    "expo-secure-store",
    [
      "expo-splash-screen",
      { image: "./assets/launch.png", imageWidth: 116, backgroundColor: PAPER },
    ],
    "expo-updates",
    // Asked for by the player's notification.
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
  ],
}
