/*
 * Shows the buttons and tabs of a screen header. The buttons do nothing when pressed, while the
 * tabs are controlled: WithState holds the key of the selected tab, and onChangeTab replaces it.
 * The two tab examples have separate state, so they don't affect each other.
 */
import { View } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { MoreHeaderButton } from "@/components/common/header/MoreHeaderButton";
import { TabNavigation } from "@/components/common/header/TabNavigation";
import { MoreVerticalIcon } from "@/components/common/icons/icons";
import { colors } from "@/components/common/tokens/colors";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { WithState } from "@/components/gallery/WithState";

/**
 * The initial value has to equal the key of one of the tabs, as selection goes by key and not by
 * position: "Board" starts on the second tab. The additional button is passed as a function that
 * returns an element, here a View 50 wide that centres a 15 by 20 icon. It has no press handler,
 * so it shows layout only.
 */
export const headerExamples: readonly ComponentExamples[] = [
  {
    file: "header/HeaderButton",
    background: colors.darkTwoColor,
    states: {
      "with a text": <HeaderButton text="Invite" onPress={doNothing} />,
      "with three dots": <MoreHeaderButton label="More" onPress={doNothing} />,
    },
  },
  {
    file: "header/TabNavigation",
    states: {
      "with tabs only": (
        <WithState initial="Active">
          {(selectedTab, setSelectedTab) => (
            <TabNavigation
              tabItems={[
                { key: "Active", text: "Active" },
                { key: "Deactivated", text: "Deactivated" },
              ]}
              selectedTab={selectedTab}
              onChangeTab={setSelectedTab}
            />
          )}
        </WithState>
      ),
      "in the colour of a space, with an additional button": (
        <WithState initial="Board">
          {(selectedTab, setSelectedTab) => (
            <TabNavigation
              tabItems={[
                { key: "Chat", text: "Chat" },
                { key: "Board", text: "Board" },
              ]}
              selectedTab={selectedTab}
              onChangeTab={setSelectedTab}
              activeColor={colors.macaroniAndCheeseColor}
              moreButtonRenderer={() => (
                <View style={{ width: 50, alignItems: "center", justifyContent: "center" }}>
                  <MoreVerticalIcon
                    svgProps={{ width: 15, height: 20 }}
                    currentColor={colors.blueGreyColor}
                  />
                </View>
              )}
              additionalOffset={20}
            />
          )}
        </WithState>
      ),
    },
  },
];
