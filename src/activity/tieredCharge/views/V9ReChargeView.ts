/*
 * Shows a mountain with a box for each of the first tiers and opens the popup of packs when a box
 * is tapped. Boxes and tiers are paired by index alone: the skin makes one box per place, the tap
 * handler reads the tier at the box's index, and each update fills the box from the tier at the
 * same index. The order of bagList therefore decides where an amount stands.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { FILL, group, image, type PartsOf, row, skin, spacer } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, page } from "@/widgets/theme";
import type { FunnyVo } from "../../model/FunnyVo";
import { isClaimedOut } from "../../model/rules";
import { ActivityView } from "../../tiers/views/ActivityView";
import { boxPicture } from "../boxPicture";
import { BOX_PLACES } from "../boxPlaces";

const BOX_SCALE = 1.6;
/** The amount stands on the cloud beneath a box. */
const LABEL_DROP = -12;
const SCENE = { width: 500, height: 500 };

const v9Skin = skin("V9ReChargeView", () => {
  const banner = bannerView({ alignSelf: "center" });
  const chargeLab = bodyText({ wordWrap: false });
  const timeLab = countdown("time_left", { endedKey: "public035", wordWrap: false });
  // Hidden at first, because which boxes have a tier is known only once an activity arrives.
  const boxes = BOX_PLACES.map((place) => awardBox({ ...place, scaleX: BOX_SCALE, scaleY: BOX_SCALE, visible: false }));
  for (const { parts } of boxes) parts.labelDisplay.bottom = LABEL_DROP;
  // The picture comes before the boxes among the children, so that they are drawn on top of it.
  const scene = group({ ...SCENE, alignSelf: "center" }, image("v9_mountain_jpg", FILL), ...boxes);
  const root = page(banner, row(chargeLab, spacer(), timeLab), scene);
  return { root, parts: { banner, chargeLab, timeLab, boxes } };
});

/** Boxes for amounts paid; from each the player chooses one of several packs. */
export class V9ReChargeView extends ActivityView<PartsOf<typeof v9Skin>> {
  constructor() {
    super("V9ReChargeView", v9Skin);
  }

  protected override initEvent(): void {
    for (const [index, box] of this.parts.boxes.entries()) {
      this.onTap(box, () => {
        // Read at the time of the tap, so the handler, attached once, follows later changes of the
        // activity. A missing tier or an amount of 0 opens nothing.
        const amount = this.funnyData?.bagList[index]?.getConditionInfo()?.value;
        if (amount) void App.ui.showPopup("V9ReChargePop", amount);
      });
    }
  }

  protected updateView(activity: FunnyVo): void {
    const { banner, chargeLab, timeLab, boxes } = this.parts;
    const paid = activity.actData.p1;
    banner.funnyVo = activity;
    timeLab.endSecond = activity.endTime;
    chargeLab.richText = Language.getString("v9_paid", paid);
    for (const [index, box] of boxes.entries()) {
      const tier = activity.bagList[index];
      const amount = tier?.getConditionInfo()?.value ?? 0;
      // With three tiers the last two of the five boxes stay hidden; a sixth tier would have no
      // box.
      box.visible = tier !== undefined;
      if (!tier) continue;
      const isTaken = isClaimedOut(tier);
      // With 300 paid, a box for 100 counts as reached and one for 500 does not.
      box.set({ label: Language.getString("purchase02", amount), state: claimStateOf(paid >= amount, isTaken) });
      box.parts.boxImg.source = boxPicture(amount, isTaken ? "open" : undefined);
    }
  }
}
