/*
 * Lists the past wars of the guild, each row with both names, their numbers, the date and a stamp
 * for victory or defeat. The popup first draws the history that `App.familywar.rewardInfo` already
 * holds, then asks the server for it. When FAMILY_WAR_REWARD reports news, the same `updateView`
 * draws it again. An empty history shows a tip in place of rows.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, FILL, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { FamilyMsgProxy } from "@/guild/model/FamilyMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { caption, hint, ONE_LINE, rowPlate, spacing, stamp, valueText } from "@/widgets/theme";
import { GuildWarOp, type WarHistory } from "../protocol";

const recordSkin = skin("FamilyWarRecordItem", () => {
  const half = () => {
    const nameTxt = valueText({ ...ONE_LINE, maxWidth: 130 });
    const countTxt = hint("", ONE_LINE);
    return { nameTxt, countTxt, view: column({ flex: 1, gap: 0, align: "center" }, nameTxt, countTxt) };
  };
  const [own, foe] = [half(), half()];
  const dateTxt = caption({ ...ONE_LINE, textAlign: "center" });
  // Both stamps are always part of the row, and `dataChanged` shows exactly one of them.
  const winImg = stamp("guild_war_won", "jade");
  const loseImg = stamp("guild_war_lost", "grey");
  return {
    root: rowPlate(column({ flex: 1, gap: 2 }, row(own.view, hint("lxw_versus"), foe.view), dateTxt), winImg, loseImg),
    parts: {
      dateTxt,
      winImg,
      loseImg,
      ownTxt: own.nameTxt,
      ownCountTxt: own.countTxt,
      foeTxt: foe.nameTxt,
      foeCountTxt: foe.countTxt,
    },
  };
});

class FamilyWarRecordItem extends BaseItemRenderer<WarHistory, PartsOf<typeof recordSkin>> {
  constructor() {
    super(recordSkin);
  }

  /**
   * Fields ending in 1 fill the left half and those ending in 2 the right half.
   */
  protected override dataChanged({ rn1, rm1, rn2, rm2, rt, rr }: WarHistory): void {
    const { ownTxt, ownCountTxt, foeTxt, foeCountTxt, dateTxt, winImg, loseImg } = this.parts;
    ownTxt.text = rn1;
    ownCountTxt.text = Language.getString("guild_squad_count", rm1);
    foeTxt.text = rn2;
    foeCountTxt.text = Language.getString("guild_squad_count", rm2);
    dateTxt.text = DateUtil.formatDateBySec3(rt, true);
    // Only 1 counts as a victory. Any other value gets the stamp for a defeat, so the two
    // conditions have to stay opposites.
    winImg.visible = rr === 1;
    loseImg.visible = rr !== 1;
  }
}

const popSkin = skin("FamilyWarRecordPop", () => {
  const records = list({ renderer: FamilyWarRecordItem, gap: spacing.xs });
  const emptyTip = emptyListTip("guild_war_no_records");
  // The fixed height keeps the popup at the same size whether it holds many rows or just the tip.
  const frameGroup = popGroup("crossarena15", group({ height: 460 }, scroller(FILL, records), emptyTip));
  return { root: frameGroup, parts: { frameGroup, records, emptyTip } };
});

/** The wars of the guild, the oldest first. */
export class FamilyWarRecordPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("FamilyWarRecordPop", popSkin);
  }

  protected override initData(): void {
    // Subscribed before the request goes out at the end of this method, so the popup is listening
    // when the news arrives.
    this.refreshOn([GEvent.FAMILY_WAR_REWARD], this.updateView);
    this.updateView();
    // The history is asked for on each opening; until it arrives, the rows show what the model
    // had.
    FamilyMsgProxy.sendFamily(GuildWarOp.History);
  }

  private updateView(): void {
    const { r = [] } = App.familywar.rewardInfo;
    // Sorts a copy, because `sort` would otherwise reorder the array inside the model. The smaller
    // `rt` comes first: times of 300, 100 and 200 are listed as 100, 200, 300.
    if (r.length > 0) this.parts.records.items = [...r].sort((a, b) => a.rt - b.rt);
    // A missing `r` was turned into an empty array above, so the tip also shows before any history
    // has come.
    this.parts.emptyTip.visible = r.length === 0;
  }
}
