import { App } from "@/core/App";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { Container, Tween } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { colors, outlinedText } from "@/widgets/theme";
import { AvatarConsts, type Direction } from "@/world/avatar/AvatarConsts";
import { FigureUtils, HidePart, type Look } from "@/world/avatar/FigureUtils";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";

const LABEL = { width: 120, height: 26 } as const;
const ROLL_MS = 450;
const DEVOUR_MS = 200;
const BURST_SCALE = 0.35;

/** The player or a monster of a puzzle, with its power over its head. The origin is at its feet. */
export class PowerFigure extends Container {
  readonly figure = this.addChild(new FigureBattleView());
  private readonly powerTxt = this.addChild(
    outlinedText({ ...LABEL, x: -LABEL.width / 2, size: 22, bold: true, textAlign: "center", name: "powerTxt" }),
  );
  private shown = 0;

  constructor(
    private readonly headHeight: number,
    scale: number,
  ) {
    super();
    this.touchChildren = false;
    this.figure.scale = scale;
    this.powerTxt.y = -headHeight - LABEL.height;
  }

  get power(): number {
    return this.shown;
  }

  set power(power: number) {
    this.shown = power;
    this.powerTxt.text = NumberUtil.toString2(Math.floor(power));
  }

  set isThreat(isThreat: boolean) {
    this.powerTxt.textColor = isThreat ? colors.warning : colors.text;
  }

  /** Dresses it as the player, who may wear other clothes here than elsewhere. */
  dress(look: Look = App.player.model): this {
    FigureUtils.updateAvatar({ ...look, sex: App.playerVo.sex }, this.figure, HidePart.Mount);
    this.powerTxt.textColor = colors.textGold;
    return this;
  }

  become(model: string, direction: Direction = AvatarConsts.L_B): this {
    this.figure.updatePart(model);
    this.figure.direction8 = direction;
    return this;
  }

  act(action: string): void {
    this.figure.setAction(action);
  }

  /** Light gathers round it when it has gained. */
  rollTo(power: number): void {
    if (power > this.shown) this.flash(EffectData.QIANGHUA);
    Tween.get<PowerFigure>(this).to({ power }, ROLL_MS);
  }

  /** A flash at its heart. */
  burst(): void {
    this.flash(EffectData.baodian_da);
  }

  /** It is drawn into whoever has won. */
  vanish(x: number, y: number): void {
    this.burst();
    Tween.get<PowerFigure>(this).to({ x, y: y - this.headHeight / 2, scaleX: 0.1, scaleY: 0.1, alpha: 0 }, DEVOUR_MS);
  }

  private flash(key: string): void {
    const effect = App.uiEffFactory.getBurst(key, this.x, this.y - this.headHeight / 2);
    this.parent?.addChild(effect).set({ scaleX: BURST_SCALE, scaleY: BURST_SCALE });
  }
}
