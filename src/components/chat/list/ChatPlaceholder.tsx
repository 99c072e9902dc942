import { EntityType } from "@/client/entityEnums";
import { MascotPlaceholder } from "@/components/common/MascotPlaceholder";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { i18n } from "@/i18n/i18nSetup";
import { entitySelectors } from "@/models/live/entities/selectors";
import { ProjectType } from "@/models/spaces/projects/Project";
import { projectsSelectors } from "@/models/spaces/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector } from "@/store/views";

/** Shown instead of the messages in a chat that has none yet. */
export function ChatPlaceholder({ objectId }: { readonly objectId: string }) {
  const kind = useSelector((state) => selectChatKind(state, objectId));
  const name = useSelector((state) =>
    projectsSelectors.selectConversationNameByProjectId(state, { projectId: objectId }),
  );
  const [title, subTitle] = placeholderTexts[kind](name);
  return <MascotPlaceholder mascot={imageAssets.CHARACTER_2} title={title} subTitle={subTitle} />;
}

function selectChatKind(state: RootState, objectId: string): keyof typeof placeholderTexts {
  const project = { projectId: objectId };
  if (entitySelectors.selectEntityType(state, { entityId: objectId }) === EntityType.TASK_DATA) {
    return "card";
  }
  if (projectsSelectors.selectProjectType(state, project) !== ProjectType.DIRECT_CHAT) {
    return "team";
  }
  return projectsSelectors.selectProjectPeople(state, project).length === 1 ? "own" : "direct";
}

const placeholderTexts = {
  card: () => [i18n.t("No conversations in this task."), ""],
  own: () => [
    i18n.t("This is only your space."),
    i18n.t(
      "Send messages to yourself with links, files, drafts or anything you need. Is it not enough for your needs? Try My cards and focus only on your cards.",
    ),
  ],
  direct: (conversationName = "") => [
    i18n.t("No messages yet."),
    i18n.t("Don’t be shy, send a message to {{conversationName}} and fill this empty space.", {
      conversationName,
    }),
  ],
  team: () => [
    i18n.t("What a quiet team!"),
    i18n.t("Don’t be shy, send a message to your team and fill this empty space"),
  ],
} satisfies Record<string, (name?: string) => readonly [title: string, subTitle: string]>;
