import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { singleton } from "@/core/utils/singleton";
import { Container, Image } from "@/engine";
import { Motion } from "../visuals/Motion";
import { hpBarArt } from "./hudArt";
import { WarningTipsPop } from "./WarningTipsPop";

/** From this chapter on, players know what the circle means. */
const SEASONED_CHAPTER = 20;
/** The ground is seen at a slant. */
const FORESHORTENING = 0.5;
const DISC_SIZE = 220;

const PULSE = new Motion({ scale: 0.5 }, [
  { until: 49, by: { scale: 0.01 } },
  { until: 149, by: { scale: 0.01, alpha: -0.01 } },
]);

/** The circle on the ground where a boss's skill is about to land, with a tip for beginners. */
export class SkillWarningView extends Container {
  private readonly ground = this.addChild(new Container().set({ scaleY: FORESHORTENING }));
  private readonly back = this.ground.addChild(disc("warning_back", DISC_SIZE));
  private readonly circle = this.ground.addChild(disc("warning_circle", DISC_SIZE / 2));
  private readonly tip = new WarningTipsPop();
  private skill: { name?: string } | undefined;
  private tick = 0;

  static get instance(): SkillWarningView {
    return singleton(SkillWarningView);
  }

  show(skill?: { name?: string }): void {
    this.skill = skill;
    App.avatarLayer.registerEffect(this, true);
    this.updateView();
  }

  hide(): void {
    this.skill = undefined;
    App.avatarLayer.unregisterEffect(this);
    this.tip.hide();
  }

  scale(factor?: number): void {
    this.scaleX = this.scaleY = factor || 1;
  }

  to(x = 0, y = 0): void {
    this.set({ x, y });
  }

  updateView(): void {
    this.tick = 0;
    PULSE.apply(this.circle, 0);
    if (!this.parent || !this.skill || App.playerVo.chapter >= SEASONED_CHAPTER) {
      this.tip.hide();
      return;
    }
    this.tip.textFlow = Language.getString("warning1", this.skill.name ?? "");
    this.tip.play();
  }

  update(): void {
    this.back.rotation += 1;
    if (!PULSE.apply(this.circle, ++this.tick)) this.tick = 0;
  }

  /** The one warning serves the whole game, so a map that disposes its effects only hides it. */
  override dispose(): void {
    this.hide();
  }
}

function disc(frame: string, size: number): Image {
  const middle = size / 2;
  return new Image().set({
    source: hpBarArt(frame),
    width: size,
    height: size,
    anchorOffsetX: middle,
    anchorOffsetY: middle,
  });
}
