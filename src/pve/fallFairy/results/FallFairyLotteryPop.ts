import { leaveResult } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, image, type PartsOf, row, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { bodyText, caption, footer, primaryButton, spacing, valueText } from "@/widgets/theme";
import { fallFairyMapArt } from "../fallFairyArt";
import { CARD_QUALITIES, getScoreByEva } from "../rules";
import { FallFairyLotteryCard } from "./FallFairyLotteryCard";

const CARDS_IN_ROW = 4;
/** Whoever is away would stand on an empty map: after so long without a turned card, it goes on by itself. */
const PATIENCE_SECONDS = 30;

const lotterySkin = (Card: new () => FallFairyLotteryCard) =>
  skin("FallFairyLotteryPop", () => {
    const gradeImg = image("", { width: 64, height: 64 });
    const titleTxt = bodyText({ wordWrap: false });
    const scoreIcon = smallIcon({ visible: false });
    const scoreTxt = valueText({ visible: false });
    const cards = tileList({ columns: CARDS_IN_ROW, gap: spacing.sm, renderer: Card });
    const countTxt = caption({ textAlign: "center" });
    const skipBtn = primaryButton("fallf_turn_all");
    const frameGroup = popGroup(
      "fallf_cards",
      row({ justify: "center", gap: spacing.md }, gradeImg, titleTxt, scoreIcon, scoreTxt),
      group({ alignSelf: "center" }, cards),
      countTxt,
      footer(skipBtn),
    );
    return {
      root: frameGroup,
      parts: { frameGroup, gradeImg, titleTxt, scoreIcon, scoreTxt, cards, countTxt, skipBtn },
    };
  });

/** As many cards as layers were cleared can be turned. What they hold is in the bag already. */
export class FallFairyLotteryPop extends BasePopFrame<PartsOf<ReturnType<typeof lotterySkin>>> {
  private isback = true;
  private hasLeft = false;
  private idleSeconds = 0;

  constructor(id = "FallFairyLotteryPop", Card: new () => FallFairyLotteryCard = FallFairyLotteryCard) {
    super(id, lotterySkin(Card));
  }

  override preData(isback = true): void {
    this.isback = isback;
  }

  /** A tap beside the cards does not end it. */
  override show(): void {
    App.layer.addToLayer(this, Layer.Popups, LayerMode.Cover);
  }

  /** The first tap shows what is left, so that nobody misses a prize. */
  override __closeBtnHandler(): void {
    if (this.cardsLeft > 0) this.turnAll();
    else super.__closeBtnHandler();
  }

  override dispose(): void {
    const leaves = this.initFinish && !this.hasLeft;
    this.hasLeft = true;
    super.dispose();
    if (!leaves) return;
    this.clearResult();
    leaveResult(this.isback);
  }

  protected clearResult(): void {
    App.fallfairy.resultInfo = {};
  }

  protected override initEvent(): void {
    this.onTap(this.parts.skipBtn, this.__closeBtnHandler);
    this.refreshOn([GEvent.FALL_FAIRY_FLIP], this.showLeft);
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
    this.addGevent(GEvent.SCENE_LEAVE, () => {
      this.hasLeft = true;
      this.dispose();
    });
  }

  protected override initData(): void {
    this.parts.cards.items = CARD_QUALITIES;
    this.showScore();
    this.showLeft();
  }

  protected showScore(): void {
    const { level = 0, eva } = App.fallfairy.levelInfo;
    this.parts.titleTxt.richText = Language.getString("fallf12", level);
    this.parts.gradeImg.source = fallFairyMapArt(`score_s_${getScoreByEva(eva)}`);
  }

  private get cardsLeft(): number {
    const { levelInfo, hasCount } = App.fallfairy;
    return Math.max(0, (levelInfo.level ?? 0) - hasCount);
  }

  private beat(): void {
    if (++this.idleSeconds >= PATIENCE_SECONDS) this.__closeBtnHandler();
  }

  private showLeft(): void {
    const left = this.cardsLeft;
    this.idleSeconds = 0;
    this.parts.countTxt.text = Language.getString("fallf_cards_left", left);
    this.parts.skipBtn.label = Language.getString(left > 0 ? "fallf_turn_all" : "result_confirm");
  }

  private turnAll(): void {
    for (const card of this.parts.cards.rows) card.skip(true);
  }
}
