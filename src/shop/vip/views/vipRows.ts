/*
 * Two renderers for rows of the VIP pages, one for a grade and one for a line of privilege text. A
 * skin builds the tree of display objects and names the parts that change; dataChanged then writes
 * a row's data into those parts. The grade row also depends on the VIP state in App.vip, so it
 * listens for two events besides its data.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { StringUtil } from "@/core/utils/StringUtil";
import { alter, CENTER, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, colors, highlightPlate, ONE_LINE, redDot, rowPlate, spacing, valueText } from "@/widgets/theme";

export const VIP_ROW_HEIGHT = 62;

/**
 * The plate ends 6 above the bottom of the row, which leaves a gap to the next one. The text is
 * shifted by -3 to match: the row's middle is at 31, that of the 56 high plate at 28. Selection
 * lifts the text by 4 more, to -7.
 */
const vipItemSkin = skin("VipItem", () => {
  const plate = rowPlate({ ...FILL, bottom: 6 });
  const gradeTxt = valueText({ ...ONE_LINE, ...CENTER, width: 96, verticalCenter: -3 });
  const redImg = redDot({ right: 0, top: -2 });
  return {
    root: group({ height: VIP_ROW_HEIGHT }, plate, gradeTxt, redImg),
    parts: { gradeTxt, redImg },
    states: { selected: [highlightPlate(plate), alter(gradeTxt, { textColor: colors.textGold, verticalCenter: -7 })] },
  };
});

/** A grade in the list of the privilege page. */
export class VipItem extends BaseItemRenderer<number, PartsOf<typeof vipItemSkin>> {
  constructor() {
    super(vipItemSkin);
    // Whether a reward can be taken changes while the grade itself stays the same, so new data
    // alone would leave the dot stale.
    this.refreshOn([GEvent.VIP_REWARD_UP, GEvent.VIP_INFO_UPDATE]);
  }

  protected override dataChanged(grade: number): void {
    this.parts.gradeTxt.text = StringUtil.getVipStr(grade);
    this.parts.redImg.visible = App.vip.canTakeReward(grade);
  }
}

export interface VipPrivilege {
  /** Rich text. */
  desc: string;
  /** The grade is the first to have it. */
  isNew?: boolean;
}

const privilegeSkin = skin("VipPrivilegeTextItem", () => {
  const iconImg = image({ width: 24, height: 24 });
  const descTxt = bodyText({ flex: 1 });
  return { root: row({ gap: spacing.sm }, iconImg, descTxt), parts: { iconImg, descTxt } };
});

export class VipPrivilegeTextItem extends BaseItemRenderer<VipPrivilege, PartsOf<typeof privilegeSkin>> {
  constructor() {
    super(privilegeSkin);
  }

  protected override dataChanged({ desc, isNew }: VipPrivilege): void {
    // An absent isNew counts as false: it gives vip_i1, and true gives vip_i2.
    this.parts.iconImg.source = `vip_json.vip_i${isNew ? 2 : 1}_png`;
    this.parts.descTxt.richText = desc;
  }
}
