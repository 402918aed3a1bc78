import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type ItemRenderer, list, type PartsOf, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { spacing } from "@/widgets/theme";
import type { BossMapObiter, MapPanel } from "../../modes/boss/BossMapObiter";
import { percentOfLife } from "../../modes/hud/UltimateBlongView";

const HEAD = 50;

const memberSkin = skin("FallFairyTeamListItem", () => {
  const head = personHead({ size: HEAD });
  const hpPro = percentBar({ width: HEAD, height: 8, tone: "jade" });
  return { root: column({ gap: 2, align: "center" }, head, hpPro), parts: { head, hpPro } };
});

/** A member's head and life. A tap tells more of him. */
export class FallFairyTeamListItem extends BaseItemRenderer<RoleHandler, PartsOf<typeof memberSkin>> {
  constructor() {
    super(memberSkin);
  }

  protected override dataChanged(role: RoleHandler): void {
    const { head, hpPro } = this.parts;
    head.player = role.data;
    head.alpha = role.isDie ? 0.5 : 1;
    hpPro.value = percentOfLife(role);
  }
}

const listSkin = (renderer: new () => ItemRenderer<RoleHandler>) =>
  skin("FallFairyTeamListView", () => {
    const members = list({ renderer, gap: spacing.xs });
    return { root: column({ left: 10, bottom: 395 }, members), parts: { members } };
  });

/** The team at the left edge of the map, the player first. */
export class FallFairyTeamListView extends BaseUI<PartsOf<ReturnType<typeof listSkin>>> implements MapPanel {
  constructor(
    private readonly map: BossMapObiter,
    id = "FallFairyTeamListView",
    renderer: new () => ItemRenderer<RoleHandler> = FallFairyTeamListItem,
  ) {
    super(id, listSkin(renderer));
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  refresh(): void {
    const roles = [App.player.playerHandler, ...this.map._roleDict.values()];
    this.parts.members.items = roles.flatMap((role) => role ?? []);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.MAP_ADD_ROLE, GEvent.MAP_REMOVE_ROLE, GEvent.MAP_ROLE_HP], this.refresh);
    this.refresh();
  }
}
