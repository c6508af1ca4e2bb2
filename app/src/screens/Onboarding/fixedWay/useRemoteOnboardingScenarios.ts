/*
 * Loads the scenario that the remote config names and reduces it to the screens for this user. The
 * query caches the answer as it was served and filters it in `select`, so a change in the family
 * gives another list without another request.
 */
import { useCheckIfPregnant } from "@/api/content/categories"
import { contentServer } from "@/api/content/contentClients"
import { useAuthenticatedQuery } from "@/api/http/authenticatedQuery"
import { path } from "@/api/http/paths"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { formatScenario, type OnboardingScenario, type ScenarioFilters } from "./scenario"

/**
 * The scenario's name is part of the key, so each scenario has its own cache entry.
 */
export const ONBOARDING_SCENARIOS_QUERY_KEYS = { GET: (id: string) => ["onboardingScenarios", id] }

/** Pregnant users aren't asked about other children. */
const useScenarioFilters = (): ScenarioFilters => {
  const isPregnant = useCheckIfPregnant()
  const hasChildren = !!useSelectCurrentChildren().length
  // A pregnant user with a child gets `children: false`, and so sees the screens for all and for
  // pregnancy.
  return { all: true, pregnancy: isPregnant, children: !isPregnant && hasChildren }
}

/**
 * Not a hook, so event handlers can call it too.
 */
export const getScenarioName = () => remoteConfig().getValue("onboardingScenario").asString()

/** The editors' last screens for this user; undefined while they load, empty if that fails. */
export const useRemoteOnboardingScenarios = () => {
  const id = getScenarioName()
  const filters = useScenarioFilters()
  return useAuthenticatedQuery({
    queryKey: ONBOARDING_SCENARIOS_QUERY_KEYS.GET(id),
    queryFn: () => contentServer.httpGet<OnboardingScenario>(path`/onboarding-scenarios/${id}`),
    select: ({ data }) => formatScenario(data, filters),
  })
}
