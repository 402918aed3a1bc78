import { App } from "@/core/App";
import { CENTER } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { CampType } from "../../campaign/camps";
import { BossCampItem } from "../../modes/page/BossCampItem";
import { UnrealEffect } from "../effects";

export class UnrealMonsterCampItem extends BossCampItem {
  constructor() {
    super();
    const { headGroup } = this.parts;
    headGroup.addChild(new LoopingEffect().set({ ...CENTER, key: UnrealEffect.UNREAL_CAMP_EFF2 }));
  }

  protected override awayUntil({ mapid }: CampTemp): number {
    return App.campaign.enterTimeDict.hyjt?.[mapid] ?? 0;
  }

  protected override isContested({ type }: CampTemp): boolean {
    return type === CampType.GuildUnrealMonster;
  }
}
