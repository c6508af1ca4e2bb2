import { useQuery } from "@tanstack/react-query"

import { getOneBySlug } from "./collections"

/** The pages that the content service holds under a fixed name, the same in every language. */
export const StaticContentsSlug = {
  cgv: "Conditions-generales-de-vente",
  cgu: "Conditions-generales-d'utilisation",
  privacy: "Politique-de-confidentialite",
  ethics: "Charte-ethique",
  faq: "FAQ",
  fertilityMainInfo: "Le-suivi-de-cycle-menstruel",
  fertilitySymptomExplanationInfo: "Pourquoi-suivre-ces-elements",
  symptoThermie: "Qu'est-ce-que-la-symptothermie",
  irraMainInfo: "irra-info",
} as const

interface StaticContentDocument {
  id: number
  slug: string
  title: string
  content?: string | null
  lastUpdate?: string | null
}

export const STATIC_CONTENTS_QUERY_KEYS = {
  ROOT: ["staticContent"],
  GET: (slug: string) => [...STATIC_CONTENTS_QUERY_KEYS.ROOT, "get", slug],
}

export const formatStaticContentPayload = ({
  id,
  slug,
  title,
  content,
  lastUpdate,
}: StaticContentDocument) => ({
  id,
  slug,
  title,
  content: content ?? "",
  lastUpdate: lastUpdate ? new Date(lastUpdate) : null,
})

export type StaticContent = ReturnType<typeof formatStaticContentPayload>

const readPage = getOneBySlug<StaticContentDocument>("static-content", { depth: 1 })

/** A page of terms or explanations, for everybody: it is read without a token. */
export const useStaticContent = (slug = "") =>
  useQuery({
    queryKey: STATIC_CONTENTS_QUERY_KEYS.GET(slug),
    queryFn: async () => formatStaticContentPayload(await readPage({ slug })),
    enabled: !!slug,
  })
