import type { FoeChoice } from "@/battle/maps/fightEvents";
import type { NodeVO } from "@/battle/maps/NodeVO";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import type { XY } from "@/core/utils/GMath";
import { MapBattlegroundObiter } from "@/pvp/battleground/MapBattlegroundObiter";
import { distanceTo, isSheltered, nearest } from "@/pvp/battleground/rules";
import { strikersAmong } from "@/pvp/battleground/strikersAmong";
import { MapLXWarFoeView } from "@/pvp/battleground/views/MapLXWarFoeView";
import type { MapData } from "@/world/map/MapData";
import { MapStatus } from "@/world/scene/MapController";
import { Camp, otherCamp } from "./battlefield";
import { LXWarNodeHandler } from "./LXWarNodeHandler";
import { MapLXWarEnterScoreTips } from "./views/MapLXWarEnterScoreTips";
import { MapLXWarLeftView } from "./views/MapLXWarLeftView";
import { MapLXWarStartView } from "./views/MapLXWarStartView";
import { WarSideView } from "./views/WarSideView";
import { WarTopView } from "./views/WarTopView";
import { warMode } from "./warMode";

/** The player goes for foes so near by itself. */
const SIGHT = 360;
const START_SECONDS = 3;

/** The war of two camps. In attack the player goes for foes and their towers; in defence it stands by one of its own. */
export class MapLingXiaoWarObiter extends MapBattlegroundObiter {
  /** Whom the player has picked, or goes for: in attack and in defence. */
  private use_atk_id = 0;
  private use_def_id = 0;
  private isatk = true;
  /** The own tower that the player has chosen to defend. */
  private guardedId = 0;
  /** Who has struck the own towers, and when. */
  private readonly atk_node_dic: Record<number, number> = {};
  private max_dis = 0;
  private atkFoeView: MapLXWarFoeView | undefined;

  constructor() {
    super(warMode);
  }

  get selfCamp(): number {
    return App.lx.lxwMapInfo.camp;
  }

  get isAttacking(): boolean {
    return this.isatk;
  }

  get towers(): LXWarNodeHandler[] {
    return [...this._foesDic.values()].filter((unit) => unit instanceof LXWarNodeHandler);
  }

  /** Turns to attack or defence without a target of the player's choice. */
  switchMode(isAttack: boolean): void {
    this.isatk = isAttack;
    this.use_atk_id = this.use_def_id = this.guardedId = 0;
    showTip(isAttack ? "lxw_attacks" : "lxw_defends");
    this.turnNow();
  }

  /** Whether a foe is left alone where he stands. */
  checkFoeDist(role: XY, camp = otherCamp(this.selfCamp)): boolean {
    const home = this.birthOf(camp);
    return home !== undefined && isSheltered(role, home, this.max_dis);
  }

  override isSheltered(role: RoleHandler): boolean {
    return this.checkFoeDist(role);
  }

  override isRed(side: number): boolean {
    return side === Camp.Red;
  }

  protected override init(map: MapData): void {
    this._playerHandler.data.camp = this.selfCamp;
    super.init(map);
    this._playerHandler.updateModel();
    const [red, blue] = [this.birthOf(Camp.Red), this.birthOf(Camp.Blue)];
    this.max_dis = red && blue ? distanceTo(red, blue) : 0;
    this.addPanel(new WarTopView(this));
    this.addPanel(new MapLXWarLeftView(this));
    this.addPanel(new WarSideView(this));
    this.atkFoeView = this.addPanel(new MapLXWarFoeView());
  }

  /** The player first reads for whom he fights. */
  override startRun(): void {
    // Meanwhile he may leave, or the war may end.
    const countDown = this.whileOnMap(() => {
      if (this._mapStatus !== MapStatus.Waiting) this.countDown();
    });
    // Whoever comes too late belongs to no camp, and is sent back.
    if (this.selfCamp) App.ui.popup(null, MapLXWarEnterScoreTips).own(countDown);
    else countDown();
  }

  private countDown(): void {
    this.addPanel(new MapLXWarStartView()).show(START_SECONDS, () => {
      super.startRun();
      this.checkNextAction();
    });
  }

  protected override home(): XY | undefined {
    return this.birthOf(this.selfCamp);
  }

  protected override isFoe(unit: BaseAvatarHandler): boolean {
    return this.campOf(unit) !== this.selfCamp;
  }

  protected override chooseTarget(): BaseAvatarHandler | undefined {
    return this.isatk ? this.atkModelTarget() : this.defModelTarget();
  }

  protected override targetChanged(target: BaseAvatarHandler | undefined): void {
    this.atkFoeView?.atkFoe(target && this.isFoe(target) ? target : undefined);
  }

  /** The picked foe or tower, who strikes the player or the towers, the nearest foe, and else the nearest tower. */
  private atkModelTarget(): BaseAvatarHandler | undefined {
    const player = this._playerHandler;
    const foeTowers = this.towers.filter((tower) => !tower.isDie && this.isFoe(tower));
    const picked = foeTowers.find(({ data }) => data.id === this.use_atk_id);
    if (picked) return picked;
    const open = this.foes.filter((foe) => !foe.isDie && !this.checkFoeDist(foe));
    const inSight = open.filter((foe) => distanceTo(player, foe) < SIGHT);
    const foe =
      open.find(({ data }) => data.id === this.use_atk_id) ??
      strikersAmong(inSight, this.mode.record.atkSelfDict)[0] ??
      strikersAmong(inSight, this.atk_node_dic)[0] ??
      nearest(player, inSight);
    this.use_atk_id = foe?.data.id ?? 0;
    return foe ?? nearest(player, foeTowers);
  }

  /** A foe close to the guarded tower; else the tower, by which the player stands. */
  private defModelTarget(): BaseAvatarHandler | undefined {
    const tower = this.guardedTower();
    if (!tower) return undefined;
    const close = this.foes.filter(
      (foe) => !foe.isDie && !this.checkFoeDist(foe) && distanceTo(tower, foe) < StaticData.ROLE_ATTACK_DIS,
    );
    const foe =
      close.find(({ data }) => data.id === this.use_def_id) ??
      strikersAmong(close, this.mode.record.atkSelfDict)[0] ??
      nearest(tower, close);
    this.use_def_id = foe?.data.id ?? 0;
    return foe ?? tower;
  }

  /** The chosen one, or else that which has suffered most. */
  private guardedTower(): LXWarNodeHandler | undefined {
    const own = this.towers.filter((tower) => !tower.isDie && !this.isFoe(tower));
    const life = ({ data }: LXWarNodeHandler) => data.attr.t_lefthp;
    const chosen = own.find(({ data }) => data.id === this.guardedId) ?? own.sort((a, b) => life(a) - life(b))[0];
    this.guardedId = chosen?.data.id ?? 0;
    return chosen;
  }

  protected override addNode(node: NodeVO): void {
    this.resetBossPos(node);
    this._foesDic.set(node.id, new LXWarNodeHandler(node));
  }

  protected override noteAttack(attacker: number, victim: number): void {
    super.noteAttack(attacker, victim);
    const tower = this._foesDic.get(victim);
    if (tower && !this.isFoe(tower)) this.atk_node_dic[attacker] = GApp.timer;
  }

  protected override __selectedFoeHandler({ id }: FoeChoice): void {
    if (this._is_revival) {
      showTip("214");
      return;
    }
    const tower = this.towers.find(({ data }) => data.id === id);
    if (tower && !this.isFoe(tower)) {
      this.switchMode(false);
      this.guardedId = id;
      return;
    }
    const role = this._roleDict.get(id);
    const refusal = tower ? undefined : this.refusalOf(role);
    showTip(refusal ?? (tower ? "lxw44" : "lxw45"));
    if (refusal) return;
    this.use_def_id = 0;
    this.use_atk_id = id;
    this.isatk = true;
    this.turnNow();
  }

  private refusalOf(role: RoleHandler | undefined): string | undefined {
    if (!role || !this.isFoe(role)) return "lxw48";
    if (role.isDie) return "lxw40";
    return this.checkFoeDist(role) ? "lxw41" : undefined;
  }

  private turnNow(): void {
    this._playerHandler.selectedFoe = undefined;
    this.checkNextAction();
  }

  private birthOf(camp: number): XY | undefined {
    return this._birthNodes[camp === Camp.Blue ? 1 : 0];
  }

  private campOf(unit: BaseAvatarHandler): number {
    if (unit instanceof LXWarNodeHandler) return unit.camp;
    return unit instanceof RoleHandler ? (unit.data.camp ?? 0) : 0;
  }
}
