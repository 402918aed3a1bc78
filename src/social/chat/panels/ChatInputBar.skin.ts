/*
 * Builds the display tree that ChatInputBar drives: a bar along the bottom with the buttons and
 * the text field, and two panels that stand hidden above it. The returned parts are the ones
 * ChatInputBar wires to taps and events.
 */
import { Button, FILL, group, image, row, skin } from "@/engine";
import { inputBox, panel, smallPrimaryButton, spacing, textInput } from "@/widgets/theme";
import { chatArt } from "../chatArt";
import { MAX_LINE_LENGTH } from "../rules";
import { EmoticonPanel } from "./EmoticonPanel";
import { SettingsPanel } from "./SettingsPanel";

export const INPUT_HEIGHT = 64;
const PICTURE_SIDE = 40;

const pictureButton = (source: string): Button =>
  new Button(
    skin("ChatPictureButton", () => {
      // The icon stands 6 beyond the top right corner of the picture and has no source at first.
      const iconDisplay = image({ right: -6, top: -6 });
      return {
        root: group(image(source).set({ width: PICTURE_SIDE, height: PICTURE_SIDE }), iconDisplay),
        parts: { iconDisplay },
      };
    }),
  );

export const chatInputSkin = skin("ChatInputBar", () => {
  const emoticonBtn = pictureButton(chatArt.emoticons);
  const settingBtn = pictureButton(chatArt.settings);
  const redBagBtn = pictureButton(chatArt.redBags);
  const input = textInput("chat_input", { maxChars: MAX_LINE_LENGTH });
  const sendBtn = smallPrimaryButton("470");
  const bar = panel({ left: 0, right: 0, bottom: 0, height: INPUT_HEIGHT, padding: [8, 14], touchThrough: false });
  bar.addChild(
    row(
      { ...FILL, left: 14, right: 14, gap: spacing.sm },
      settingBtn,
      inputBox(input, { flex: 1 }),
      emoticonBtn,
      redBagBtn,
      sendBtn,
    ),
  );
  // Both panels rest on the upper edge of the bar, 64 from the bottom, and so share one place.
  // `ChatInputBar.open` shows at most one of them at a time.
  const above = { left: 0, right: 0, bottom: INPUT_HEIGHT, visible: false };
  const emoticonPanel = new EmoticonPanel().set(above);
  const settingPanel = new SettingsPanel().set(above);
  const root = group({ left: 0, right: 0 }, emoticonPanel, settingPanel, bar);
  return { root, parts: { redBagBtn, emoticonBtn, settingBtn, input, sendBtn, emoticonPanel, settingPanel } };
});
