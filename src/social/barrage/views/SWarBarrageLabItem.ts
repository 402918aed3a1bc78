/*
 * Shows a guild fighter's line as the speaker's name followed by either words or a row of emoticon
 * images.
 */
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { Component, image, type PartsOf, row, skin } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { caption, pill } from "@/widgets/theme";
import { BETWEEN_EMOTICONS, type GuildWarLine } from "../guildWarLines";

const EMOTICON_SIZE = 28;

const warLabelSkin = skin("SWarBarrageLabItem", () => {
  const textLab = caption({ wordWrap: false });
  const emoticons = row({ gap: 2 });
  return { root: pill({ padding: [0, 15] }, textLab, emoticons), parts: { textLab, emoticons } };
});

export class SWarBarrageLabItem extends Component<PartsOf<typeof warLabelSkin>> {
  constructor() {
    super(warLabelSkin);
  }

  set data({ name, text, emoticon }: GuildWarLine) {
    // An empty text leaves the label as it was.
    if (!text) return;
    const { textLab, emoticons } = this.parts;
    // "3##7" becomes the ids 3 and 7; a line of words gives no ids, which hides the row.
    const ids = emoticon ? text.split(BETWEEN_EMOTICONS).map(Number) : [];
    emoticons.disposeChildren();
    for (const id of ids) {
      emoticons.addChild(image(IconManager.getEmotionIcon(id), { width: EMOTICON_SIZE, height: EMOTICON_SIZE }));
    }
    emoticons.visible = ids.length > 0;
    // The ids are kept out of the wording. Name and words are escaped since the result is read as
    // markup.
    textLab.richText = Language.getString("familywar34_1", escapeMarkup(name), emoticon ? "" : escapeMarkup(text));
  }
}
