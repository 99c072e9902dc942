import { Map as Table } from "immutable";
import { View } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { searchUserIdsByText } from "@/components/common/people/userSearch";
import { AddMemberView } from "@/components/common/settings/AddMemberView";
import { SettingsCard, SettingsCardScreen } from "@/components/common/settings/SettingsCard";
import { SettingsDivider } from "@/components/common/settings/SettingsDivider";
import { SettingsField } from "@/components/common/settings/SettingsField";
import { SettingsRow } from "@/components/common/settings/SettingsRow";
import { SettingsRowRight } from "@/components/common/settings/SettingsRowRight";
import { SettingsSectionHeader } from "@/components/common/settings/SettingsSectionHeader";
import { SettingsTextInput } from "@/components/common/settings/SettingsTextInput";
import { SettingsUserList } from "@/components/common/settings/SettingsUserList";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { WithState } from "@/components/gallery/WithState";

const colorSquare = (
  <View
    style={{ width: 15, height: 15, marginRight: 10, backgroundColor: colors.seafoamBlueColor }}
  />
);

const names = Table({ anna: "Anna Nowak", mia: "Mia Larsen", igor: "Igor Petrov" });

const AddMemberExample = () => (
  <WithState initial="">
    {(text, setText) => (
      <View style={{ height: 400 }}>
        <AddMemberView
          inputValue={text}
          userIds={searchUserIdsByText(names, text)}
          onChangeText={setText}
          onItemPress={() => setText("")}
        />
      </View>
    )}
  </WithState>
);

export const settingsExamples: readonly ComponentExamples[] = [
  {
    file: "settings/SettingsSectionHeader",
    states: {
      "above and below a section": (
        <>
          <SettingsSectionHeader title="Account" />
          <SettingsDivider fullWidth />
          <SettingsRow
            title="Your profile"
            right={<SettingsRowRight title="Anna Nowak" />}
            onPress={doNothing}
          />
          <SettingsDivider />
          <SettingsRow
            title="Team members"
            right={<SettingsRowRight title={0} />}
            onPress={doNothing}
          />
          <SettingsDivider fullWidth />
          <SettingsSectionHeader title="Everybody in the team sees your name and your picture" />
        </>
      ),
      "without a title": <SettingsSectionHeader />,
    },
  },
  {
    file: "settings/SettingsDivider",
    states: { indented: <SettingsDivider />, "full width": <SettingsDivider fullWidth /> },
  },
  {
    file: "settings/SettingsRow",
    states: {
      "with a title": <SettingsRow title="Private" onPress={doNothing} />,
      "with an element instead of the title": (
        <SettingsRow
          renderTitle={() => <View style={{ marginRight: "auto" }}>{colorSquare}</View>}
          right={<SettingsRowRight />}
          onPress={doNothing}
        />
      ),
    },
  },
  {
    file: "settings/SettingsRowRight",
    states: {
      "with a long value": (
        <SettingsRow
          title="Your profile"
          right={<SettingsRowRight title="Wilhelmina Konstantynopolitańczykowska" />}
          onPress={doNothing}
        />
      ),
      "with an element": (
        <SettingsRow
          title="Space Color"
          right={<SettingsRowRight additionalElement={colorSquare} />}
          onPress={doNothing}
        />
      ),
    },
  },
  {
    file: "settings/SettingsTextInput",
    states: {
      empty: (
        <WithState initial="">
          {(value, setValue) => (
            <SettingsTextInput placeholder="Space name" value={value} onChangeText={setValue} />
          )}
        </WithState>
      ),
      "with a message": (
        <WithState initial="anna@">
          {(value, setValue) => (
            <SettingsTextInput
              label="Email"
              value={value}
              onChangeText={setValue}
              validationMessage="Invalid email format"
            />
          )}
        </WithState>
      ),
      "for a password": (
        <WithState initial="secret">
          {(value, setValue) => (
            <SettingsTextInput
              label="New password"
              value={value}
              onChangeText={setValue}
              textContentType="newPassword"
              secureTextEntry
            />
          )}
        </WithState>
      ),
      disabled: <SettingsTextInput label="Purpose" value="Marketing" isDisabled />,
    },
  },
  {
    file: "settings/SettingsField",
    states: {
      "with a title": (
        <WithState initial="Garden">
          {(value, setValue) => (
            <SettingsField title="Space name" value={value} onChangeText={setValue} />
          )}
        </WithState>
      ),
    },
  },
  {
    file: "settings/SettingsCard",
    states: {
      "on a screen": (
        <SettingsCardScreen>
          <SettingsCard title="Details">
            <Text>What belongs together</Text>
          </SettingsCard>
        </SettingsCardScreen>
      ),
    },
  },
  {
    file: "settings/SettingsUserList",
    states: {
      "with an action sheet for each user": (
        <WithState<string | null> initial={null}>
          {(selectedUserId, setSelectedUserId) => (
            <SettingsUserList
              userIds={["anna", "mia", "invited", "igor"]}
              userNamesByIds={Table({ anna: "Anna Nowak", mia: "Mia Larsen", igor: "Igor Petrov" })}
              areItemsClickable
              onItemPress={setSelectedUserId}
              selectedUserId={selectedUserId}
              isActionSheetOpen={selectedUserId !== null}
              onCloseActionSheet={() => setSelectedUserId(null)}
              listOptions={["Transfer ownership", "Disable user"]}
              destructiveOptions={["Disable user"]}
              onOptionSelect={() => setSelectedUserId(null)}
            />
          )}
        </WithState>
      ),
      "read-only": <SettingsUserList userIds={["mia"]} userNamesByIds={Table()} listOptions={[]} />,
      "without users": <SettingsUserList userIds={[]} userNamesByIds={Table()} listOptions={[]} />,
    },
  },
  {
    file: "settings/AddMemberView",
    states: {
      // Don't show this example immediately, because its text field takes the focus.
      "opened by a button": (
        <WithState initial={false}>
          {(isOpen, setIsOpen) =>
            isOpen ? (
              <AddMemberExample />
            ) : (
              <TextButton text="Open" onPress={() => setIsOpen(true)} />
            )
          }
        </WithState>
      ),
    },
  },
];
