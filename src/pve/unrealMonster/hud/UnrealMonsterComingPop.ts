/*
 * Keeps a countdown panel on a camp's map while its rare monster is there. Several events lead to
 * one method, which reads the model anew, works out whether the panel should be seen, and slides
 * it in only when it turns from hidden to shown. It shares its place with the top bar: the bar is
 * closed once when the monster comes, and after that an open bar hides the panel.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, Ease, group, type PartsOf, row, skin, Tween } from "@/engine";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { colors, glassPanel, heading, spacing } from "@/widgets/theme";
import type { MapPanel } from "../../modes/boss/BossMapObiter";
import { UnrealEffect } from "../effects";

/**
 * The start lies 474 to the left of the resting place at x = 0.
 */
const SLIDE = { from: -474, ms: 500 } as const;

const comingSkin = skin("UnrealMonsterComingPop", () => {
  const timeTxt = countdown("unreal_rare_leaves");
  const light = new LoopingEffect().set({ ...CENTER, key: UnrealEffect.YSRQ });
  const plate = glassPanel(
    { padding: [spacing.sm, spacing.lg] },
    row({ gap: spacing.md }, heading("boss_rare_title", { textColor: colors.textGold, wordWrap: false }), timeTxt),
  );
  const mainGroup = group(light, plate);
  return { root: mainGroup, parts: { mainGroup, timeTxt } };
});

/** Slides in at the top while a rare monster is about, where the opened top bar would be: before the comments. */
export class UnrealMonsterComingPop extends BaseUI<PartsOf<typeof comingSkin>> implements MapPanel {
  private isComing = false;

  constructor(private readonly mapId: number) {
    super("UnrealMonsterComingPop", comingSkin);
    this.set({ horizontalCenter: 0, top: 15, visible: false, touchEnabled: false });
    App.layer.addToLayer(this, Layer.Bars);
  }

  protected override initEvent(): void {
    this.refreshOn(
      [
        GEvent.UNREAL_MONSTER_OPEN,
        GEvent.UNREAL_MONSTER_CLOSE,
        GEvent.UNREAL_CAMP_TIME_CHANGE,
        GEvent.SCORE_STATE_CHANGE,
      ],
      this.showComingPop,
    );
  }

  protected override initData(): void {
    this.showComingPop();
  }

  private showComingPop(): void {
    // Set on every call, even when the panel stays as it is, since the time may have changed while
    // the monster is still there.
    this.parts.timeTxt.endSecond = App.campaign.getUnrealMonsterTime(this.mapId);
    const bar = TopToolsBar.instance;
    const wasComing = this.isComing;
    this.isComing = App.campaign.chekcUnrealMonsterOpen(this.mapId);
    // Only the change from absent to present closes the bar. Closing it on each call would shut it
    // again whenever the player opened it during the visit.
    if (this.isComing && !wasComing) bar.displayState = false;
    const isShown = this.isComing && !bar.displayState;
    // Without this return, each event during a visit would start the slide again.
    if (isShown === this.visible) return;
    this.visible = isShown;
    if (isShown) this.playTween();
  }

  private playTween(): void {
    const { mainGroup } = this.parts;
    // A slide may still be running if the panel was hidden and shown again within half a second;
    // two tweens would pull at the same x and alpha.
    Tween.removeTweens(mainGroup);
    mainGroup.set({ x: SLIDE.from, alpha: 0 });
    Tween.get(mainGroup).to({ x: 0, alpha: 1 }, SLIDE.ms, Ease.bounceOut);
  }
}
