import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { PopUI } from "@/core/ui/views/PopUI";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { Ease, type Label, type PartsOf, Tween } from "@/engine";
import type { HeadRecord } from "../names/BaseHeadView";
import { NumberAddUtil } from "../numbers/NumberAddUtil";
import { baseSweepViewSkin } from "./BaseSweepView.skin";

export const SweepFoe = { Monster: 1, Player: 2 } as const;

export const SweepOutcome = { Won: 1, Lost: 2 } as const;
export type SweepOutcome = (typeof SweepOutcome)[keyof typeof SweepOutcome];

export interface SweepInfo extends Omit<HeadRecord, "head"> {
  /** A `SweepFoe`. */
  type: number;
  name: string;
  /** The foe's power. */
  cap: number;
  /** A monster's head icon, or a player's head. */
  head: number | string;
  /** How a real fight has ended. Without it the player wins by power alone. */
  win?: SweepOutcome;
}

const STRIKE_AT_MS = 1000;
const END_AT_MS = 2000;
const LUNGE = 60;
const BEATEN_ALPHA = 0.4;

/** A fight that is only told: both figures roll up, the loser is knocked out, and the caller is called back. */
export class BaseSweepView<Info extends SweepInfo = SweepInfo> extends PopUI<PartsOf<typeof baseSweepViewSkin>> {
  protected info: Info | undefined;

  private callback: (() => void) | undefined;

  constructor(id = "BaseSweepView") {
    super(id, baseSweepViewSkin);
  }

  override preData(info: Info, callback?: () => void, receiver?: unknown): void {
    this.info = info;
    this.callback = callback?.bind(receiver);
  }

  protected override initEvent(): void {
    this.onTap(this, this.finish);
  }

  protected override initData(): void {
    if (!this.info) return;
    const { titleImg, myHead, myNameLab, myCapLab, foeHead, bossHead, nameLab, capLab } = this.parts;
    const { type, name, cap, head, win } = this.info;
    if (win) titleImg.source = "kit_json.kit_clash_title_png";
    myHead.player = App.playerVo;
    myNameLab.text = App.playerVo.name;
    nameLab.text = name;
    bossHead.visible = type === SweepFoe.Monster;
    foeHead.visible = !bossHead.visible;
    if (bossHead.visible) bossHead.icon = IconManager.getBossHeadIconById(head);
    else foeHead.player = { ...this.info, head: Number(head) };
    this.rollPower(myCapLab, App.player.totalCap);
    this.rollPower(capLab, cap);
  }

  protected override openEffect(): void {
    this.parts.show_mc.play();
    App.sound.playEff(SoundIds.rolling_1);
    ClockManager.setTimeout(this.strike, this, STRIKE_AT_MS);
    ClockManager.setTimeout(this.finish, this, END_AT_MS);
  }

  private rollPower(target: Label, power: number): void {
    const displayFunc = (value: number) => Language.getString("sweep_power", NumberUtil.toString1(value));
    const roller = new NumberAddUtil();
    target.text = displayFunc(0);
    roller.regiestUtil({ target, displayFunc });
    roller.targetNum = power;
  }

  private strike(): void {
    const { myInfoGroup, defaultInfoGroup, knockOutImg } = this.parts;
    const lost = this.info?.win === SweepOutcome.Lost;
    const [winner, loser] = lost ? [defaultInfoGroup, myInfoGroup] : [myInfoGroup, defaultInfoGroup];
    const towardsLoser = lost ? -1 : 1;
    Tween.get(winner)
      .to({ shiftX: towardsLoser * LUNGE }, 100, Ease.quadIn)
      .to({ shiftX: 0 }, 200, Ease.quadOut);
    Tween.get(loser).wait(100).to({ alpha: BEATEN_ALPHA }, 150);
    loser.parent?.addChild(knockOutImg);
    Tween.get(knockOutImg).wait(100).set({ visible: true, zoom: 2.5 }).to({ zoom: 1 }, 150, Ease.quadIn);
  }

  private finish(): void {
    if (this.isCloseing) return;
    this.dispose();
    this.callback?.();
  }
}
