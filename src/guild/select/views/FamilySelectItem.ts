/*
 * Shows one guild as a row and lets the player apply to it. dataChanged fills the row from a
 * GuildSummary, and the button sends the application for whatever guild the row holds at that
 * moment. FamilyListItem reuses the whole row and only takes away what has to do with applying.
 */
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, row, skin } from "@/engine";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, heading, ONE_LINE, rowPlate, smallPrimaryButton, spacing, stamp } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { badgePicture, guildArms } from "../../model/guildArms";
import type { GuildSummary } from "../../model/protocol";
import { memberLimit } from "../../model/rules";
import { isFree } from "../founding";

const ARMS = 64;
/**
 * The const assertion keeps "left" as a literal type; spread into the options as a plain string,
 * it would no longer fit a text alignment.
 */
const LEFT = { ...ONE_LINE, textAlign: "left" } as const;

const selectItemSkin = skin("FamilySelectItem", () => {
  const levelNum = pictureNumber({ font: NumberFont.Level, horizontalCenter: 0, bottom: 0 });
  const nameTxt = heading({ ...LEFT, maxWidth: 230 });
  const leaderTxt = caption({ ...LEFT, maxWidth: 240 });
  const condLab = bodyText(LEFT);
  const joinBtn = smallPrimaryButton("family_apply");
  const hasImg = stamp("family_applied");
  // The level number is built first and handed over, so that it becomes part of the arms.
  const { arms, badgeIcon } = guildArms(ARMS, levelNum);
  const texts = column({ flex: 1, gap: 2 }, row(nameTxt), row(leaderTxt), row(condLab));
  return {
    root: rowPlate({ gap: spacing.md }, arms, texts, hasImg, joinBtn),
    parts: { badgeIcon, levelNum, nameTxt, leaderTxt, condLab, joinBtn, hasImg },
  };
});

/** A guild to join. */
export class FamilySelectItem extends BaseItemRenderer<GuildSummary, PartsOf<typeof selectItemSkin>> {
  constructor() {
    super(selectItemSkin);
  }

  protected override initEvent(): void {
    // Tested from left to right: a row without data does nothing, and isFree may show the cure or
    // the remaining wait before it stops the application.
    this.onTap(this.parts.joinBtn, () => this.data && isFree() && FamilyMsgProxy.applyTo(this.data.id));
  }

  protected override dataChanged({ g, n, name, members, cap, badge, applied }: GuildSummary): void {
    const { badgeIcon, levelNum, nameTxt, leaderTxt, condLab, joinBtn, hasImg } = this.parts;
    badgeIcon.source = badgePicture(badge);
    // The limit is worked out from the guild's level and serves twice: in the text, and to decide
    // whether there is room.
    const limit = memberLimit(g);
    // A level of 12 is written as 12j in the level font.
    levelNum.text = `${g}j`;
    nameTxt.text = n;
    leaderTxt.text = Language.getString("family42", name);
    condLab.text = Language.getString("family_members_power", members, limit, StringUtil.formatNumber_4(cap));
    // Exactly one of the two shows: the stamp after applying, the button before.
    hasImg.visible = applied;
    joinBtn.visible = !applied;
    // A full guild keeps its button, but disabled: with a limit of 30, 29 members leave it enabled
    // and 30 do not.
    joinBtn.enabled = members < limit;
  }
}

/** A guild to look at. */
export class FamilyListItem extends FamilySelectItem {
  protected override dataChanged(guild: GuildSummary): void {
    super.dataChanged(guild);
    // Must come after the base method, which sets both by whether the player has applied and would
    // bring one of them back.
    this.parts.hasImg.visible = this.parts.joinBtn.visible = false;
  }
}
