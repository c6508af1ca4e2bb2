/*
 * Shows a pager with one tab and one scrolling page per month, under a header that reacts to
 * scrolling. Tabs and pages are both mapped from MONTHS, which keeps their order equal: a page is
 * active when its index equals activeTab. The bar hands its scrollSharedValues to the pages
 * through the render function.
 */
import { AnimatedNavBar } from "@/design/bars/ScrollableTabBar/AnimatedNavBar"
import ScrollableTabBar from "@/design/bars/ScrollableTabBar/ScrollableTabBar"
import TabScrollView from "@/design/bars/ScrollableTabBar/TabScrollView"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/**
 * The numbers 1 to 20, enough lines of text to give each page something to scroll.
 */
const DAYS = Array.from({ length: 20 }, (_, index) => index + 1)
/**
 * Each name serves as tab text, testID and React key, so the names must be unique.
 */
const MONTHS = ["January", "February", "March", "April", "May", "June"]

export const Pager = () => (
  <Stack height={600} bleed={16}>
    <ScrollableTabBar
      tabTitleInfos={MONTHS.map(text => ({ text, testID: text }))}
      scrollToTab={{ scrollToTab: 2 }}
      header={{
        Component: AnimatedNavBar,
        heightVariation: 54,
        props: { title: "Months", style: { paddingHorizontal: 16 } },
      }}
    >
      {({ activeTab, scrollSharedValues }) =>
        MONTHS.map((month, index) => (
          <TabScrollView
            key={month}
            activeTab={index === activeTab}
            scrollSharedValues={scrollSharedValues}
          >
            <Stack padding={16} gap={16}>
              {DAYS.map(day => (
                <Text key={day}>
                  {month} {day}
                </Text>
              ))}
            </Stack>
          </TabScrollView>
        ))
      }
    </ScrollableTabBar>
  </Stack>
)
