/*
 * Lists the bosses of the present map and keeps the list fresh while it is open. `askForBosses`
 * only sends the request; the rows are drawn when `DEVIL_BOSS_LIST` arrives and `updateView` reads
 * them from `App.campaign`.
 */
import { MapMsgProxy } from "@/battle/maps/MapMsgProxy";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { caption, spacing } from "@/widgets/theme";
import { orderBosses } from "../bossList";
import { DevilBossItem } from "./DevilBossItem";

const bossListSkin = skin("BossListFrame", () => {
  // Hidden at first, so the hint about an empty list does not show while the answer is still on
  // its way.
  const descTxt = caption("boss25", { textAlign: "center", visible: false });
  const bossList = list({ renderer: DevilBossItem, gap: spacing.sm });
  const frameGroup = popGroup("pboss9", descTxt, scroller({ height: 440 }, bossList));
  return { root: frameGroup, parts: { frameGroup, descTxt, bossList } };
});

/** The bosses of the present map, to choose one from. */
export class BossListFrame extends BasePopFrame<PartsOf<typeof bossListSkin>> {
  constructor(id = "BossListFrame") {
    super(id, bossListSkin);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.DEVIL_BOSS_LIST, this.updateView);
    // The fight goes on behind the list.
    this.addGevent(GEvent.MAP_DAMAGE_RANK, this.askForBosses);
    // The list closes itself once a boss is chosen or the map is left, as its rows belong to that
    // map.
    this.refreshOn([GEvent.BOSS_SELECTED, GEvent.SCENE_LEAVE], this.dispose);
  }

  protected override initData(): void {
    this.askForBosses();
  }

  private askForBosses(): void {
    MapMsgProxy.sendDevilBossList(App.scene.mapId);
  }

  private updateView(): void {
    // If the map's row has `sp1` set and no bosses are known, `orderBosses` still gives one entry
    // with id 0, so the hint stays hidden.
    const expectsRare = Boolean(App.campaign.getCampById(App.scene.mapId)?.sp1);
    const bosses = orderBosses(App.campaign.unrealBossList, expectsRare);
    this.parts.bossList.items = bosses;
    this.parts.descTxt.visible = bosses.length === 0;
  }
}
