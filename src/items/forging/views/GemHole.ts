/*
 * Shows one gem hole of an equipment part and decides what a tap on it does. The view stores just
 * the part's position; gem, lock and possible improvement are read through getters from App.forg
 * and App.vip. So updateView paints the state at the moment of the call, and a tap judges the
 * state at the moment of the tap.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { colors, qualityColor } from "@/widgets/theme";
import { ForgingMsgProxy } from "../ForgingMsgProxy";
import { getGemIcon } from "../forgingArt";
import { betterGem, gemIn, mergeCost, vipForHole } from "../gemRules";
import { ANY_GEM } from "../protocol";
import { gemHoleSkin } from "./GemHole.skin";
import { GemMergePop } from "./GemMergePop";

/** One of a part's five holes. */
export class GemHole extends BaseUI<PartsOf<typeof gemHoleSkin>> {
  override touchChildren = false;
  override touchThrough = false;
  private position = 1;

  constructor(private readonly hole: number) {
    super("GemHole", gemHoleSkin);
  }

  updateView(position: number): void {
    const { holeImg, gemItem, lockImg, redPoint, nameTxt, attrTxt } = this.parts;
    // Stored before the getters are read, since they look up by this.position and would otherwise
    // answer for the previous part.
    this.position = position;
    const { gem, isLocked } = this;
    gemItem.set({ data: gem, visible: gem !== undefined });
    holeImg.set({ source: getGemIcon(0), visible: !gem });
    lockImg.visible = isLocked;
    redPoint.visible = this.canImprove || Boolean(gem && mergeCost(gem.tid, App.forg.gems.loose));
    nameTxt.text = gem?.name ?? Language.getString(`store_hole_${this.hole}`);
    nameTxt.textColor = gem ? qualityColor(gem.quality) : colors.textSoft;
    const vacancy = isLocked ? Language.getString("store_hole_vip", this.vipGrade) : Language.getString("role7");
    attrTxt.richText = gem ? (AttributeUtil.getAttrArrById(gem.templateInfo?.p1 ?? 0)[0] ?? "") : vacancy;
  }

  protected override initEvent(): void {
    // The order matters. An available improvement wins even over a filled hole, so the merge
    // pop-up opens only when betterGem finds nothing. An empty, open hole falls through to
    // OutputAlert.
    this.onTap(this, () => {
      if (this.canImprove) ForgingMsgProxy.__sendGemOneKey();
      else if (this.gem) App.ui.popup(UIConst.FORGING, GemMergePop, null, this.position, this.hole);
      else if (this.isLocked) showTip("store_hole_vip", this.vipGrade);
      else OutputAlert.show(ANY_GEM);
    });
  }

  private get gem() {
    return gemIn(App.forg.gems.inlaid, this.position, this.hole);
  }

  private get vipGrade(): number {
    return vipForHole(this.position, this.hole);
  }

  private get isLocked(): boolean {
    // A hole with a gem in it never counts as locked, whatever the grade. An empty one opens at
    // equality: if it needs grade 4, grade 3 is locked and grade 4 is not.
    return !this.gem && App.vip.svipGrade < this.vipGrade;
  }

  private get canImprove(): boolean {
    return betterGem(App.forg.gems, this.position, this.hole, App.vip.svipGrade) !== undefined;
  }
}
