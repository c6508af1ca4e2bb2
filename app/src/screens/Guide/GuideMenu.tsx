/*
 * Offers sharing a guide and opening its information from an overlay menu. The information sheet
 * belongs to the parent, which passes openInformation. Sharing sends a link built from the slug of
 * the guide and logs the method that useShare hands back.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logShareGuide } from "@/analytics/contentEvents"
import type { GuideDetail } from "@/api/content/contentDetails"
import { useShare } from "@/content/reading/useShare"
import { MenuAction, OverlayActionMenu } from "@/design/overlays/OverlayActionMenu"
import { DYNAMIC_LINKS, dynamicLinksOrigin } from "@/navigation/deepLinks"

interface GuideMenuProps {
  guide: GuideDetail
  openInformation: () => void
}

export const GuideMenu = ({ guide, openInformation }: GuideMenuProps) => {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const { id, slug, age_levels, categories } = guide
  // The log takes the first age level and the first category for the guide, each undefined when
  // its list is empty. The categories may be missing altogether, but age_levels must be a list.
  const { share, isSharing } = useShare(
    {
      message: t("GLOBAL.SHARE.GUIDE"),
      url: `${dynamicLinksOrigin}${DYNAMIC_LINKS.GUIDE}?slug=${slug}`,
    },
    method =>
      void logShareGuide({
        guide_id: id,
        guide_slug: slug,
        guide_age_level: age_levels[0]?.name,
        guide_category: categories?.[0]?.slug,
        method,
      }),
  )
  // Builds a press handler that closes the menu before it acts, so the menu doesn't stay open over
  // what follows. The result of act is dropped, which lets it return a promise or nothing.
  const closeAnd = (act: () => unknown) => () => {
    setIsOpen(false)
    void act()
  }
  return (
    <OverlayActionMenu
      variant="secondary"
      menuWidth={160}
      menuVisible={isOpen}
      onPress={() => setIsOpen(!isOpen)}
    >
      <MenuAction
        iconName="share"
        label={t("COMMON.SHARE")}
        isLoading={isSharing}
        onPress={closeAnd(share)}
      />
      <MenuAction
        iconName="info"
        label={t("COMMON.INFORMATION")}
        onPress={closeAnd(openInformation)}
      />
    </OverlayActionMenu>
  )
}
