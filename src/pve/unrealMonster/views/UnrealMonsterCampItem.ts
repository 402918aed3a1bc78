/*
 * Draws a camp's row with a light around it, and marks the camps that guilds contest. The base
 * class asks it until when the player is kept out and whether the camp is contested.
 */
import { App } from "@/core/App";
import { CENTER } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { caption, colors, ONE_LINE, pill } from "@/widgets/theme";
import { CampType } from "../../campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";
import { UnrealEffect } from "../effects";

export class UnrealMonsterCampItem extends BossCampItem {
  protected override readonly waitKey = "palace_boss_opens";
  /** Whoever fights there does so for a guild. */
  private readonly guildMark = pill(
    { left: -8, top: -6, height: 24, padding: [0, 6] },
    caption("unreal_guilds", { ...ONE_LINE, textColor: colors.gain }),
  );

  constructor() {
    super();
    const { headGroup } = this.parts;
    // Its light runs behind the marks.
    headGroup.addChildAt(new LoopingEffect().set({ ...CENTER, key: UnrealEffect.UNREAL_CAMP_EFF2 }), 1);
    // Added last, so the mark lies over the light and the other children of the head.
    headGroup.addChild(this.guildMark);
  }

  protected override awayUntil({ mapid }: CampTemp): number {
    // A camp without an entry gives 0, so there is no time to wait for.
    return App.campaign.enterTimeDict.hyjt?.[mapid] ?? 0;
  }

  protected override isContested({ type }: CampTemp): boolean {
    return type === CampType.GuildUnrealMonster;
  }

  protected override dataChanged(camp: CampTemp): void {
    super.dataChanged(camp);
    // Set both ways, so a row that is given another camp loses a mark that no longer applies.
    this.guildMark.visible = this.isContested(camp);
  }
}
