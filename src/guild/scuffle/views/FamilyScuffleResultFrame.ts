/*
 * Shows how the guild has fared once the scuffle ends. A shared base class builds the rows from
 * the scuffle part of the map result, and the two exported frames differ only in their name and
 * look.
 */
import { ResultLooks } from "@/battle/results/resultArt";
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { Language, type TextArgument } from "@/core/text/Language";
import { column, type DisplayObject, escapeMarkup, image, row } from "@/engine";
import { badgePicture } from "@/guild/model/guildArms";
import { caption, colors, heading, spacing } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";

const BADGE = { width: 96, height: 96 };

/** How the scuffle has ended for the player's guild. */
class FamilyScuffleResultFrame extends BaseResultFrame {
  protected override createRows({ scuffle }: MapResult): DisplayObject[] {
    // The scuffle part is optional in a map result; without it the frame gets no rows of its own.
    if (!scuffle) return [];
    const { familyn, name, badge, r, total, own } = scuffle;
    // These lines are rich text, so the guild's and the leader's names are escaped below, or
    // markup characters in them would be read as markup.
    const line = (key: string, ...args: TextArgument[]) =>
      caption({ richText: Language.getString(key, ...args), textColor: colors.text });
    const names = column(
      { gap: spacing.xs, align: "start" },
      heading({ text: Language.getString("fs_rank", r) }),
      line("family122", escapeMarkup(familyn)),
      line("family42", escapeMarkup(name)),
      line("fs_result", total, own),
    );
    return [row({ justify: "center", gap: spacing.lg }, image(badgePicture(badge), BADGE), names)];
  }
}

/** For the first guild. */
export class FamilyScuffleWinFrame extends FamilyScuffleResultFrame {
  constructor() {
    super("FamilyScuffleWinFrame");
  }
}

export class FamilyScuffleLoseFrame extends FamilyScuffleResultFrame {
  constructor() {
    super("FamilyScuffleLoseFrame", ResultLooks.defeat);
  }
}
