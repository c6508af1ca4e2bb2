import { useTranslation } from "react-i18next"

import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useLocale } from "@/store/localeHooks"

/** The guide that tells when to go to the maternity ward, by language. */
const SLUGS: Record<string, string> = {
  fr: "Quand-se-rendre-aux-urgences-de-la-maternite",
  en: "When-should-I-seek-medical-advice",
  es: "Cuando-ir-a-urgencias-estando-embarazada",
  it: "quando-dovrei-cercare-consiglio-medico",
  de: "wann-sollte-ich-einen-arzt-aufsuchen",
  nl: "wanneer-moet-ik-medisch-advies-inwinnen",
  pl: "kiedy-nalezy-zasiegnac-porady-lekarza",
  hu: "mikor-forduljak-orvoshoz",
  pt: "quando-devao-procurar-aconselhamento-medico",
  sv: "nar-bor-jag-soka-lakarvard",
  da: "hvornar-skal-jeg-soge-lagehjalp",
  fi: "milloin-pitaisi-hakeutua-laakariin",
  no: "nar-bor-jeg-soke-legehjelp",
  cs: "kdy-bych-mel-vyhledat-lekarskou-pomoc",
  ro: "cand-ar-trebui-sa-cer-sfatul-medicului",
}

export const MaternityGuideLink = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION.INFO" })
  const slug = SLUGS[useLocale().locale.split("-")[0]]
  return (
    <Pressable
      role="link"
      feedback="opacity"
      padding={12}
      onPress={() => navigate(COMMON_SCREEN_STACK.GUIDE_SLIDER, { slug })}
    >
      <Text font="bodyMdBold" align="center">
        <Text font="bodyMdBold" color="accentPrimary">
          {t("DESCRIPTION")}
        </Text>
        {t("DESCRIPTION2")}
      </Text>
    </Pressable>
  )
}
