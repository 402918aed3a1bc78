/*
 * Lets the player pick a difficulty of the defence and start it. The selected item of the list is
 * the one source for everything else: the power figures, the best wave, the rewards and the run
 * that is entered. A change of selection, or news about the defence, the zodiac or the bag,
 * redraws the lower part from it. Choosing a locked difficulty is stopped before the selection
 * changes, and a challenge passes its checks before the old run is cleared.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { type ChangingEvent, column, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { enterCamp } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { EffectData } from "@/widgets/effects/EffectData";
import { glowBehind } from "@/widgets/effects/glowBehind";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { costLine } from "@/widgets/kit/CostLine";
import { recommendCapView } from "@/widgets/numbers/RecommendCapView";
import {
  caption,
  footer,
  heading,
  helpButton,
  page,
  panel,
  primaryButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { goddessModel } from "../../athena/athenaArt";
import { ATHENA } from "../../godsPlane/protocol";
import { bestWave } from "../bestWave";
import { defenceArt } from "../defenceArt";
import { openDefenceGift, showDefenceGift } from "../openDefenceGift";
import { DefenceGoods } from "../protocol";
import { defenceChecks } from "../redPoints";
import { askedPower, defenceCamps, isCampReached, victoryGoods, waveCount, waveGoods } from "../rules";
import { AthenaDefendTypeItem } from "./AthenaDefendTypeItem";

const viewSkin = skin("AthenaDefendView", () => {
  const typeList = list({ renderer: AthenaDefendTypeItem, horizontal: true, gap: spacing.md });
  const chosenImg = image({ width: 132, height: 88 });
  const bestTxt = caption({ wordWrap: false });
  const ownCapView = recommendCapView();
  // The two power figures use the same widget and differ by their prefix picture: the player's own
  // power here, the recommended one below.
  ownCapView.setPrefiexdImg("athenadefend_json.ad_power_png");
  const capView = recommendCapView();
  capView.setPrefiexdImg("athenadefend_json.ad_recommend_png");
  const needTxt = caption({ wordWrap: false });
  const waveList = rewardStrip({ size: 56 });
  const goodsList = rewardStrip();
  const cost = costLine();
  const helpBtn = helpButton();
  const athena = new FigureView().set({ scaleX: 0.5, scaleY: 0.5, touchEnabled: false });
  const motes = loopingEffect({ y: -60, key: EffectData.ty_lizi });
  // A group without size, pinned to the bottom centre, serves as the point on which the goddess
  // and the motes are placed.
  const temple = group({ horizontalCenter: 0, bottom: 4, width: 0, height: 0 }, motes, athena);
  athena.updatePart(goddessModel(ATHENA), AvatarConsts.PART_BODY);
  const giftBtn = secondaryButton("athenadf_gift");
  const challengeBtn = primaryButton("213");
  return {
    root: page(
      { gap: spacing.sm },
      group({ flex: 1 }, temple, helpBtn),
      panel(
        row(
          { gap: spacing.sm },
          chosenImg,
          column(
            { flex: 1, gap: spacing.xs },
            ownCapView,
            capView,
            row({ justify: "center", gap: spacing.lg }, needTxt, bestTxt),
          ),
        ),
      ),
      scroller({ height: 128, scrollPolicyV: "off" }, typeList),
      panel(
        column({ gap: spacing.xs }, heading("athenadf_6"), waveList),
        column({ gap: spacing.xs }, heading("athenadf_victory"), goodsList),
      ),
      cost,
      footer(giftBtn, challengeBtn),
    ),
    parts: {
      typeList,
      chosenImg,
      bestTxt,
      ownCapView,
      capView,
      needTxt,
      waveList,
      goodsList,
      cost,
      helpBtn,
      giftBtn,
      challengeBtn,
    },
  };
});

/** The difficulties of the defence, and what each asks for and gives. */
export class AthenaDefendView extends BaseUI<PartsOf<typeof viewSkin>> {
  constructor() {
    super("AthenaDefendView", viewSkin);
  }

  /**
   * Undefined while nothing is selected, for instance when the list is empty; the callers have to
   * cope with that.
   */
  private get camp(): CampTemp | undefined {
    return this.parts.typeList.selectedItem;
  }

  protected override initEvent(): void {
    const { typeList, helpBtn, giftBtn, challengeBtn } = this.parts;
    // "changing" comes before the selection moves and can be cancelled; "change" comes after it,
    // when the new camp can be read.
    this.addEnginEvent(typeList, "changing", this.__selectingHandler);
    this.addEnginEvent(typeList, "change", this.updateView);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "ATHENA_DEFEND"));
    glowBehind(giftBtn);
    this.onTap(giftBtn, () => openDefenceGift());
    this.onTap(challengeBtn, this.__challengeHandler);
    // Besides its own check, the dot needs the events of held counts, as the ticket is spent from
    // the bag.
    bindRedPoint(challengeBtn, defenceChecks.checkAthenaDefendRp, HELD_COUNT_EVENTS);
    this.refreshOn([GEvent.ATHENA_DEFEND_INFO, GEvent.ZODIAC_UPDATE, GEvent.GOODPACKAGE_UPDATE], this.updateView);
  }

  protected override initData(): void {
    const { typeList } = this.parts;
    const camps = defenceCamps();
    // The items go in before the index, which refers to them.
    typeList.items = camps;
    // The hardest that the saints are a match for.
    typeList.selectedIndex = Math.max(
      0,
      camps.findLastIndex((camp) => App.towerDefend.allAtk >= askedPower(camp)),
    );
    typeList.scrollToIndex(typeList.selectedIndex);
    // One ticket a run. The challenge asks this same line whether the cost can be met.
    this.parts.cost.cost = { tid: DefenceGoods.Ticket, count: 1 };
    // Called directly, so the first drawing doesn't rest on the list reporting a change.
    this.updateView();
  }

  private updateView(): void {
    const { camp } = this;
    // Refreshes can arrive with nothing selected, and then the last drawing stays.
    if (!camp) return;
    const { chosenImg, bestTxt, ownCapView, capView, needTxt, waveList, goodsList, giftBtn } = this.parts;
    const { towerDefend } = App;
    const need = askedPower(camp);
    chosenImg.source = defenceArt.chosen(Number(camp.sp4));
    ownCapView.cap = towerDefend.allAtk;
    capView.cap = need;
    // Equal power counts as strong enough, which matches the comparison used for the preselection.
    needTxt.richText = Language.getString(towerDefend.allAtk < need ? "athenadf_too_weak" : "athenadf_strong");
    bestTxt.text = bestWave(camp);
    // Takes the goods for the full number of waves, so the strip shows what holding off all of
    // them yields.
    waveList.goods = waveGoods(camp, waveCount(camp));
    goodsList.goods = victoryGoods(camp);
    showDefenceGift(giftBtn);
  }

  /** A difficulty that is out of reach can't be chosen. */
  private __selectingHandler(event: ChangingEvent): void {
    const camp = this.parts.typeList.items[event.index];
    // An index without a camp is let through; only a real camp that is locked is refused.
    if (!camp || isCampReached(camp, App.towerDefend.allAtk)) return;
    event.preventDefault();
    // Names the power of the camp before, the same number that the dark item shows beneath its
    // picture.
    const need = askedPower(App.towerDefend.getCampTempByIndex(Number(camp.sp4) - 1));
    showTip("athenadf_16", StringUtil.formatNumber_4(need));
  }

  private __challengeHandler(): void {
    const { towerDefend } = App;
    // Three conditions are handed over: leaving the present place must be possible, the ticket
    // must be there, and the tower defence must agree. Only the last brings its own tip from here.
    enterCamp(this.camp, {
      checks: [
        usualChecks.canSwitch,
        { holds: () => this.parts.cost.check() },
        { holds: () => towerDefend.checkCanChallenge(), tip: () => ["athenadf_9"] },
      ],
      back: [UIConst.ATHENA_DEFEND, 0],
      // The old run is cleared first and the camp set after it, so clearing can't touch the new
      // choice. The result frame later reads the best wave from curCamp.
      prepare(camp) {
        towerDefend.clearRun();
        towerDefend.curCamp = camp;
      },
    });
  }
}
