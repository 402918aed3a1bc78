/*
 * Runs the body page around the body selected in the list. Opening the page, a new selection or a
 * soul event leads to updateView, which reads the state again and fills the figure, skill, slots,
 * progress text and red dots. Taps go through a wrapper that hands the selected body to small
 * functions or popups. Those functions send requests and change nothing on the page themselves;
 * the page follows when the events arrive.
 */
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { pieceId } from "@/core/goods/goodsKinds";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { DisplayObject, PartsOf } from "@/engine";
import { FEEDBACK_SWITCH } from "@/pve/unrealMonster/protocol";
import { EffectData } from "@/widgets/effects/EffectData";
import { enterRing } from "@/widgets/effects/enterRing";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TipsManager } from "@/widgets/items/TipsManager";
import { SoulType } from "../../protocol";
import { partsOf, pieceGrade, wornBagOf } from "../../rules/BodyRules";
import { SoulMsgProxy } from "../../SoulMsgProxy";
import { BODY_EVENTS } from "../../soulEvents";
import { SoulBodyAttrPop } from "../attrPops";
import { metColor } from "../metColor";
import { popOnSoul } from "../popOnSoul";
import { unlockText } from "../unlockText";
import { SoulBodyAnalyView } from "./SoulBodyAnalyView";
import { SoulBodyBagPop } from "./SoulBodyBagPop";
import { SoulBodyComPop } from "./SoulBodyComPop";
import { SoulBodySkillPop } from "./SoulBodySkillPop";
import { soulBodyViewSkin } from "./SoulBodyView.skin";

/**
 * Expects the star count from before the step: 0 gives jihuo, 1 or more gives jinjie.
 */
const stepAction = (star: number) => (star > 0 ? SuccessTips.jinjie : SuccessTips.jihuo);

/** The body page: a body wears a piece in each slot, and gains a star whenever all of them are a grade ahead. */
export class SoulBodyView extends BaseUI<PartsOf<typeof soulBodyViewSkin>> {
  constructor() {
    super("SoulBodyView", soulBodyViewSkin);
  }

  private get currTemp(): UpgradeTemp | undefined {
    return this.parts.bodyList.selectedItem;
  }

  protected override initEvent(): void {
    const { parts } = this;
    const onTap = (target: DisplayObject, handler: (body: UpgradeTemp) => void) =>
      this.onTap(target, () => this.currTemp && handler(this.currTemp));
    for (const [index, slot] of parts.slots.entries()) onTap(slot, (body) => showSlotTip(body, index));
    onTap(parts.onekeyBtn, wearBest);
    onTap(parts.upgradeSeal, raise);
    onTap(parts.skillIcon, (body) => popOnSoul(SoulBodySkillPop, body));
    onTap(parts.attrBtn, ({ sonType }) => popOnSoul(SoulBodyAttrPop, sonType));
    onTap(parts.bagBtn, ({ sonType }) => popOnSoul(SoulBodyBagPop, sonType));
    onTap(parts.composeBtn, ({ sonType }) => popOnSoul(SoulBodyComPop, sonType));
    onTap(parts.analyBtn, breakDown);
    this.onTap(parts.helpBtn, () => void App.ui.showPopup("HelpDescFrame", "SOUL_BODY"));
    this.onTap(parts.achieveBtn, () => SwitchHelps.openUnrealMonsterReward());
    this.addEnginEvent(parts.bodyList, "change", this.updateView);
    // This event comes before the selection moves, so a locked body can be refused and the old one
    // stays selected.
    parts.bodyList.on("changing", (event) => {
      const body = parts.bodyList.items[event.index];
      // Returning without preventDefault lets the change go on.
      if (!body || App.soul.bodies.isUnlocked(body)) return;
      event.preventDefault();
      showTip("soul_locked", unlockText(body.sonType));
    });
    this.refreshOn(BODY_EVENTS, this.updateView);
  }

  protected override initData(): void {
    const { bodyList, slotGroup, halo, contentGroup } = this.parts;
    const bodies = rowsOf(SoulType.body);
    // Opens on the first body with a red dot. If the third has one, findIndex gives 2; if none
    // has, it gives -1 and Math.max turns that into 0.
    bodyList.set({ items: bodies, selectedIndex: Math.max(0, bodies.findIndex(RedPointUtils.checkSoulBodySuitRp)) });
    this.updateView();
    // Comes after updateView, so the ring and the content are already filled when the effect
    // starts.
    enterRing(slotGroup, halo, contentGroup);
  }

  private updateView(): void {
    const { parts, currTemp: body } = this;
    // A body without parts leaves the page as it was; it would otherwise count as ready with 0 of
    // 0 parts.
    if (!body || partsOf(body).length === 0) return;
    const star = App.soul.getSoulBodyStar(body.sonType);
    const standing = star > 0 ? Language.getString("advance_stars", star) : Language.getString("advance_inactive");
    parts.nameLab.set({ text: `${body.name} · ${standing}`, quality: body.qua ?? 0 });
    parts.figure.model = body.modulstr ?? "";
    parts.power.update(App.soul.getSoulBodySuitCapBySub(body.sonType));
    parts.skillIcon.show(body.p2, star > 0);
    parts.skillLight.key = star > 0 ? EffectData.TONGYONG : undefined;
    // Star 0 shows the attributes of star 1, the same preview as in the skill popup.
    parts.skillTxt.text = AttributeUtil.getAttrArrByTemp(levelAttrs(body, Math.max(1, star))).join("  ");
    parts.conditionTxt.richText = this.progressText(body, star);
    this.updateSlots(body);
    // Without a word there is no step to offer. The star is the one before the step, as stepAction
    // needs.
    parts.upgradeSeal.word = RedPointUtils.checkSoulUpgradeRp(body) ? stepAction(star) : undefined;
    this.__updateRedpoint(body);
  }

  private updateSlots(body: UpgradeTemp): void {
    // Slot n stands for the nth part of the body; showSlotTip relies on the same order.
    for (const [index, part] of partsOf(body).entries()) {
      // An empty slot shows the grade 1 piece of its part in grey, with the note for grade 0.
      const worn = App.soul.wornPiece(body, part);
      this.parts.slots[index]?.show({
        goods: worn ?? new GoodsInfo(pieceId(part, 1), 1),
        note: App.soul.getGoodsStarByGrade(worn ? pieceGrade(worn.tid) : 0),
        gray: !worn,
        dot: RedPointUtils.checkSoulBodyPartRp(body, part),
      });
    }
  }

  private progressText(body: UpgradeTemp, star: number): string {
    const { soul } = App;
    // Must come first, because a body at the top has no next grade to ask for.
    if (soul.bodies.isAtTop(body)) return Language.getString("imm21");
    const grade = soul.bodies.neededGrade(body);
    // The number of parts that already meet the grade. With 8 parts and 6 ready, the text shows 6
    // in the colour for unmet; at 8 the colour changes.
    const ready = soul.bodies.readyParts(body);
    return Language.getString(
      star > 0 ? "soul123" : "soul124",
      soul.getColorByGrade(grade, body.sonType),
      soul.getGoodsStarByGrade(grade),
      Language.getString(`soul130_${this.parts.bodyList.selectedIndex + 1}`),
      metColor(ready >= partsOf(body).length),
      ready,
    );
  }

  private __updateRedpoint(body: UpgradeTemp): void {
    const { onekeyBtn, bagBtn, composeBtn, analyBtn, achieveBtn } = this.parts;
    // One check drives three things: whether the wear button is there, its dot, and the dot on the
    // bag button.
    onekeyBtn.visible = RedPointUtils.checkSoulBagRp(body);
    showRedPoint(onekeyBtn, onekeyBtn.visible);
    showRedPoint(bagBtn, onekeyBtn.visible);
    showRedPoint(composeBtn, RedPointUtils.chekcSoulBodyCompoundBySubTypeRedPoint(body.sonType));
    // This dot is about the whole bag, so it is the same for each body.
    showRedPoint(analyBtn, RedPointUtils.checkSoulBodyBagFull());
    achieveBtn.visible = isopen(FEEDBACK_SWITCH, false);
    showRedPoint(achieveBtn, RedPointUtils.checkUnrealMonsterRewardRed());
  }
}

/** Of what is worn, else of the best spare, else of the plainest piece with its sources. */
function showSlotTip(body: UpgradeTemp, slotIndex: number): void {
  const part = partsOf(body)[slotIndex] ?? 0;
  // Only the first of the better pieces is shown, so the order that betterPieces returns decides
  // which one it is.
  const piece = App.soul.wornPiece(body, part) ?? App.soul.betterPieces(body, part)[0];
  TipsManager.instance.show(piece ?? new GoodsInfo(pieceId(part, 1), 1), true);
}

function wearBest(body: UpgradeTemp): void {
  const moves = App.soul.getSoulBodyChangeListBySub(body.sonType, wornBagOf(body));
  // With nothing better to put on, no request is sent.
  if (moves.length > 0) GoodsMsgProxy.movieItemBatch(moves);
}

function breakDown({ sonType }: UpgradeTemp): void {
  // The full bag only adds a notice; the break-down window opens either way.
  if (RedPointUtils.checkSoulBodyBagFull()) showTip("smelting_for_drops");
  popOnSoul(SoulBodyAnalyView, sonType);
}

function raise(body: UpgradeTemp): void {
  // The result of the raise goes to actOn, which takes the effect and the request as its callback.
  actOn(App.soul.bodies.raise(body), () => {
    // The star is read before the request goes out, so a first step still sees 0 and plays the
    // same action that the seal offered.
    SuccessTips.playEffect(stepAction(App.soul.getSoulBodyStar(body.sonType)));
    SoulMsgProxy.sendBodyUpgrade(body.sonType);
  });
}
