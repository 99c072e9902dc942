/*
 * Shows how chat content is drawn: message texts, the composer, emojis, reactions and the picker.
 * Most message texts are written in place, while the link preview, the reactions and the composer
 * name a message or space by id and so rely on the data in the example store.
 */
import { View } from "react-native";
import { MessageComposer } from "@/components/chat/composer/MessageComposer";
import { EmojiPicker } from "@/components/chat/emoji/EmojiPicker";
import { EmojiSprite } from "@/components/chat/emoji/EmojiSprite";
import { ReactionList } from "@/components/chat/emoji/ReactionList";
import { MessageText } from "@/components/chat/text/MessageText";
import { colors } from "@/components/common/tokens/colors";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { Tile, Tiles } from "@/components/gallery/Tiles";

/**
 * Shortens the states whose content is a plain string, so that the list below shows little but the
 * markup under test.
 */
const message = (text: string) => <MessageText messageId="" text={text} />;

/**
 * The long-words text tests wrapping: the word has 21 letters, repeated 4 times to 84 without a
 * break, and the URL is 20 + 80 = 100 characters long. The rich text is a list of insert
 * operations instead of a string, and its mention "mia" equals a nickname in the example store.
 * Anna is signed in and has reacted to "linking" with :+1: but not with :tada:, so the reaction
 * list shows both cases.
 */
export const chatExamples: readonly ComponentExamples[] = [
  {
    file: "chat/text/MessageText",
    states: {
      "names, emojis and emphasis": message(
        "Hi <!here> :wave::skin-tone-4: this is _quite_ *very important* ~or not~ :) and this text goes on for some lines :tada:\n\nSee https://example.com/plan for more.",
      ),
      code: message("Call `open(<!here>)` first:\n\n```\nopen();\nclose();\n```"),
      "a quote and a reply": message("> Shall we?\n> Or not?\n>\n\nWe shall."),
      "long words": message(
        `${"Donaudampfschifffahrt".repeat(4)} https://example.com/${"a".repeat(80)}`,
      ),
      "right to left": message("שלום עולם :heart: *חשוב*"),
      "rich text": (
        <MessageText
          messageId=""
          text={{
            ops: [
              { insert: "Ask " },
              { insert: { mention: { username: "mia" } } },
              { insert: " " },
              { insert: { emoji: { colons: ":+1:" } } },
              { insert: "\n" },
            ],
          }}
        />
      ),
      "a link preview": <MessageText messageId="linking" />,
    },
  },
  {
    file: "chat/composer/MessageComposer",
    background: colors.whiteTwoColor,
    states: {
      "of a space": <MessageComposer objectId="website" />,
    },
  },
  {
    file: "chat/emoji/EmojiSprite",
    states: {
      "in several sizes and skin tones": (
        <Tiles>
          {[":+1:", ":+1::skin-tone-2:", ":+1::skin-tone-6:", ":tada:", ":flag-pl:"].map((code) => (
            <Tile key={code} name={code}>
              <EmojiSprite emojiCode={code} emojiSize={40} />
            </Tile>
          ))}
        </Tiles>
      ),
    },
  },
  {
    file: "chat/emoji/ReactionList",
    states: {
      "the user's own reaction in the colour of the space": <ReactionList messageId="linking" />,
    },
  },
  {
    file: "chat/emoji/EmojiPicker",
    background: colors.whiteTwoColor,
    states: {
      "as wide as the screen": (
        <View style={{ height: 400, marginHorizontal: -15 }}>
          <EmojiPicker />
        </View>
      ),
    },
  },
];
