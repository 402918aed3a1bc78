import { MapMsgProxy } from "@/battle/maps/MapMsgProxy";
import { NodeVO } from "@/battle/maps/NodeVO";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { isopen } from "@/core/switches/switchTests";
import type { XY } from "@/core/utils/GMath";
import { DropLight } from "@/world/drops/protocol";
import { PortalGateView } from "@/world/effects/PortalGateView";
import type { MapData } from "@/world/map/MapData";
import type { WonGoods } from "@/world/map/protocol";
import { LIST_DELAY_MS, offerBossList } from "../boss/offerBossList";
import { BossBelongView } from "../boss/views/BossBelongView";
import { CampType } from "../campaign/camps";
import { MapMonsterObiter } from "../modes/boss/bossMaps";
import { RivalWarning } from "../modes/hud/RivalWarning";
import { monsterSideView } from "../monsterCamp/monsterPanels";
import { UnrealMonsterComingPop } from "./hud/UnrealMonsterComingPop";
import { RARE_SWITCH } from "./protocol";

const RARE = 1;
/** Where the gate opens, from the place to which the rare monster walks. */
const GATE = { x: 150, y: -90 } as const;
const GATE_MS = 4000;

/** A camp of the guilds. A rare monster that comes while the player is there walks out of a gate. */
export class MapUnrealMonsterObiter extends MapMonsterObiter {
  private gate: PortalGateView | undefined;
  private rare: BaseAvatarHandler | undefined;
  private readonly rareOwner = new BossBelongView();
  /** The rare monster has come before the player, and merely stands there. */
  private isRareHere = false;

  constructor() {
    super([
      monsterSideView("UnrealMonsterCampRightView"),
      (map) => (map.sceneType === CampType.GuildUnrealMonster ? new RivalWarning(map) : undefined),
      () => (isopen(RARE_SWITCH, false) ? new UnrealMonsterComingPop(App.scene.mapId) : undefined),
    ]);
  }

  override dispose(): void {
    this.gate?.dispose();
    this.rareOwner.dispose();
    super.dispose();
  }

  protected override init(map: MapData): void {
    this.isRareHere = App.campaign.chekcUnrealMonsterOpen(map.mapId);
    super.init(map);
    MapMsgProxy.requestUnrealMonsterTime(map.mapId);
    if (isopen(RARE_SWITCH, false)) this.later(LIST_DELAY_MS, () => this.announceRare(map.mapId));
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.FAMILY_AUCTION_DROP, this.__auctionDropHandler, this);
  }

  protected override addNode(node: NodeVO): void {
    super.addNode(node);
    if (node.sp !== RARE) return;
    this.rare = this._foesDic.get(node.id);
    if (this.rare && this.comesNow(node)) this.walkIn(this.rare, node);
    this.isRareHere = false;
  }

  protected override canShowBossName({ data }: BaseAvatarHandler): boolean {
    return data instanceof NodeVO && this.comesNow(data);
  }

  protected override updateBelongView(): void {
    super.updateBelongView();
    this.showRareOwner();
  }

  /** Whoever is at another monster still sees who holds the rare one, and can go after him. */
  private showRareOwner(): void {
    const { rare, rareOwner } = this;
    const owner = rare && this.ownerOf(rare.data.id);
    if (!rare || !owner?.uid || rare.isDie || this.target === rare) {
      rareOwner.hide();
      return;
    }
    const { lefthp, hp } = rare.data.attr;
    rareOwner.role = this._roleDict.get(owner.uid);
    rareOwner.data = { ...owner, lefthp, hp };
    rareOwner.show();
  }

  /** They fall together with the player's own, which follow at once, and the rare ones shine among those. */
  private __auctionDropHandler(goods: readonly WonGoods[]): void {
    this.spoils.push(...goods.map((each) => ({ ...each, p1: each.p1 && DropLight.Always })));
    showTip("unreal_treasure");
  }

  private comesNow({ sp }: NodeVO): boolean {
    return sp === RARE && !this.isRareHere;
  }

  private announceRare(mapId: number): void {
    if (App.campaign.chekcUnrealMonsterOpen(mapId)) offerBossList();
    else void App.ui.showPopup("UnrealMonsterBossOpenPop", mapId);
  }

  /** Once it has arrived, whoever fights another is asked over. */
  private walkIn(boss: BaseAvatarHandler, node: NodeVO): void {
    const place: XY = { x: boss.x, y: boss.y };
    const gate: XY = { x: place.x + GATE.x, y: place.y + GATE.y };
    this.gate?.dispose();
    this.gate = new PortalGateView().set(gate);
    this.gate.show();
    this.later(GATE_MS, () => {
      this.gate?.dispose();
      if (!boss.isDie && this.target !== boss) void App.ui.showPopup("RareBossPop", node);
    });
    boss.initPos(gate);
    boss.toPoint(place);
  }
}
