import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, type PartsOf, row, skin, Tween } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { colors, glassPanel, heading, spacing } from "@/widgets/theme";
import type { MapPanel } from "../../modes/boss/BossMapObiter";

const SLIDE = { from: -474, ms: 500 } as const;

const comingSkin = skin("UnrealMonsterComingPop", () => {
  const timeTxt = countdown("unreal_rare_leaves");
  const mainGroup = glassPanel(
    { padding: [spacing.sm, spacing.lg] },
    row({ gap: spacing.md }, heading("boss_rare_title", { textColor: colors.textGold, wordWrap: false }), timeTxt),
  );
  return { root: mainGroup, parts: { mainGroup, timeTxt } };
});

/** Slides in at the top while a rare monster is about. */
export class UnrealMonsterComingPop extends BaseUI<PartsOf<typeof comingSkin>> implements MapPanel {
  constructor(private readonly mapId: number) {
    super("UnrealMonsterComingPop", comingSkin);
    this.set({ horizontalCenter: 0, top: 15, visible: false, touchEnabled: false });
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initEvent(): void {
    this.refreshOn(
      [GEvent.UNREAL_MONSTER_OPEN, GEvent.UNREAL_MONSTER_CLOSE, GEvent.UNREAL_CAMP_TIME_CHANGE],
      this.showComingPop,
    );
  }

  protected override initData(): void {
    this.showComingPop();
  }

  private showComingPop(): void {
    this.parts.timeTxt.endSecond = App.campaign.getUnrealMonsterTime(this.mapId);
    const isComing = App.campaign.chekcUnrealMonsterOpen(this.mapId);
    if (isComing === this.visible) return;
    this.visible = isComing;
    if (isComing) this.playTween();
  }

  private playTween(): void {
    const { mainGroup } = this.parts;
    Tween.removeTweens(mainGroup);
    mainGroup.set({ x: SLIDE.from, alpha: 0 });
    Tween.get(mainGroup).to({ x: 0, alpha: 1 }, SLIDE.ms, Ease.bounceOut);
  }
}
