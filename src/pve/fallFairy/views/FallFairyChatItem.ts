/*
 * Draws one line of team chat as rich text, in Color.A for the player's own words and Color.H for
 * those of others.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { escapeMarkup, group, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText } from "@/widgets/theme";
import type { TeamChatLine } from "../FallFairyManager";

const lineSkin = skin("FallFairyChatItem", () => {
  const lineTxt = bodyText({ left: 0, right: 0 });
  return { root: group(lineTxt), parts: { lineTxt } };
});

/** What somebody of the team has said, as it was typed. */
export class FallFairyChatItem extends BaseItemRenderer<TeamChatLine, PartsOf<typeof lineSkin>> {
  constructor() {
    super(lineSkin);
  }

  protected override dataChanged({ name, msg, cuid }: TeamChatLine): void {
    const color = cuid === App.playerVo.uid ? Color.A : Color.H;
    // Name and message come from players and end up in a string that is read as markup, so both
    // are escaped first. Without that, a typed tag would change how the line looks.
    this.parts.lineTxt.richText = Language.getString("campaign105", color, escapeMarkup(name), escapeMarkup(msg));
  }
}
