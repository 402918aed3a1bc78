/*
 * Shows a fixed catalogue of the kinds of box, one row each with picture, name, waiting time and
 * contents. The rows come from the privilege configuration and not from the player's own boxes, so
 * the list is filled once and listens to no events.
 */
import type { PrivilegeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, image, list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, rowPlate, spacing } from "@/widgets/theme";
import { getFamilyHunterBox } from "../hunterArt";
import { boxKinds, goodsOfKind } from "../rules";

const kindSkin = skin("FamilyHunterBoxKind", () => {
  const boxImg = image({ width: 76, height: 76 });
  const nameTxt = heading();
  const timeTxt = caption();
  const rewards = rewardStrip({ size: 56 });
  return {
    root: rowPlate(boxImg, column({ flex: 1, gap: spacing.xs }, nameTxt, timeTxt), rewards),
    parts: { boxImg, nameTxt, timeTxt, rewards },
  };
});

class FamilyHunterBoxKind extends BaseItemRenderer<PrivilegeTemp, PartsOf<typeof kindSkin>> {
  constructor() {
    super(kindSkin);
  }

  /**
   * The row's `sonType` is the kind, and it picks both the picture and the contents: kind 2 shows
   * the goods previewed under `hunter_box_2`. `p2` is the wait in seconds before any help, turned
   * into a number for the formatter. A row without a name shows an empty one.
   */
  protected override dataChanged({ sonType: kind, tempName: name = "", p2: seconds }: PrivilegeTemp): void {
    const { boxImg, nameTxt, timeTxt, rewards } = this.parts;
    boxImg.source = getFamilyHunterBox(kind);
    nameTxt.text = name;
    timeTxt.text = Language.getString("familyhunter_wait", DateUtil.formatDateBySec5_3(Number(seconds)));
    rewards.goods = goodsOfKind(kind);
  }
}

const popSkin = skin("FamilyHunterBoxPop", () => {
  const kinds = list({ renderer: FamilyHunterBoxKind, gap: spacing.xs });
  const frameGroup = popGroup("familyhunter_boxes", kinds);
  return { root: frameGroup, parts: { frameGroup, kinds } };
});

/** The boxes that the prey may leave, and what they hold. */
export class FamilyHunterBoxPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("FamilyHunterBoxPop", popSkin);
  }

  protected override initData(): void {
    // `boxKinds` returns a readonly array of configuration rows; the copy gives the list an array
    // of its own.
    this.parts.kinds.items = [...boxKinds()];
  }
}
