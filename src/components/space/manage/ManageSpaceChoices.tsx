import { SettingsChoiceScreen } from "@/components/space/form/SettingsChoiceScreen";
import { SpaceColorList } from "@/components/space/form/SpaceColorList";
import { SpacePrivacyChooser } from "@/components/space/form/SpacePrivacyChooser";
import { i18mark } from "@/i18n/i18nSetup";
import { notificationsActions } from "@/models/notifications/actions";
import { ChatNotificationSettingsType } from "@/models/notifications/notificationEnums";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { selectIsProjectEditable } from "@/models/spaces/people/projectRights";
import { projectsActions } from "@/models/spaces/projects/actions";
import { getProjectColorsWithNames } from "@/models/spaces/projects/ProjectColors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useDispatch, useSelector } from "@/store/views";

interface SpaceProps {
  readonly projectId: string;
}

export function ManageSpaceColorScreen({ projectId }: SpaceProps) {
  const dispatch = useDispatch();
  return (
    <SpaceColorList
      colorsWithNames={getProjectColorsWithNames()}
      selectedColor={useSelector((state) =>
        projectsSelectors.selectProjectColor(state, { projectId }),
      )}
      isProjectEditable={useSelector((state) => selectIsProjectEditable(state, { projectId }))}
      onChangeSpaceColor={(color) => dispatch(projectsActions.onColorUpdate(projectId, color))}
    />
  );
}

export function ManageSpacePrivacyScreen({ projectId }: SpaceProps) {
  const dispatch = useDispatch();
  const update = (isPrivate: boolean) => () =>
    dispatch(projectsActions.onUpdateProjectPrivacy(projectId, isPrivate));
  return (
    <SpacePrivacyChooser
      isSpacePrivate={useSelector((state) =>
        projectsSelectors.selectProjectIsPrivate(state, { projectId }),
      )}
      isProjectEditable={useSelector((state) => selectIsProjectEditable(state, { projectId }))}
      onSetSpaceIsPublic={update(false)}
      onSetSpaceIsPrivate={update(true)}
    />
  );
}

const { ALL, NOTHING, ONLY_MENTIONS } = ChatNotificationSettingsType;

const notificationLevels = [
  {
    level: ALL,
    name: i18mark("All new messages"),
    description: i18mark("Notify me about all new messages in this space."),
  },
  {
    level: ONLY_MENTIONS,
    name: i18mark("Just mentions"),
    description: i18mark("Notify me about any mention used in space e.g. @yourname, @here."),
  },
  {
    level: NOTHING,
    name: i18mark("Nothing"),
    description: i18mark(
      "Mute all chat notifications. Muted space will appear grayed out on your menu.",
    ),
  },
];

/**
 * Lets the user choose which chat messages of a space cause notifications. This affects only the
 * signed-in user, so it is allowed even without the right to edit the space.
 */
export function ManageSpaceChatNotificationsScreen({ projectId }: SpaceProps) {
  const dispatch = useDispatch();
  const currentLevel = useSelector((state) =>
    notificationsSelectors.selectChatNotificationSettingsType(state, { objectId: projectId }),
  );
  return (
    <SettingsChoiceScreen
      isProjectEditable={useSelector((state) => selectIsProjectEditable(state, { projectId }))}
      isDisabled={false}
      choices={notificationLevels.map(({ level, name, description }) => ({
        name,
        description,
        isSelected: level === currentLevel,
        onPress: () =>
          dispatch(notificationsActions.onSetChatNotificationSettingsType(projectId, level)),
      }))}
    />
  );
}
