import { AttackedWarningView } from "@/battle/hud/AttackedWarningView";
import { NpcHpView } from "@/battle/hud/NpcHpView";
import type { FoeChoice } from "@/battle/maps/fightEvents";
import type { NodeVO } from "@/battle/maps/NodeVO";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { QVEvent } from "@/core/events/QVEvent";
import { GApp } from "@/core/GApp";
import type { XY } from "@/core/utils/GMath";
import { existing } from "@/core/utils/singleton";
import { MapBattlegroundObiter } from "@/pvp/battleground/MapBattlegroundObiter";
import { nearest } from "@/pvp/battleground/rules";
import { strikersAmong } from "@/pvp/battleground/strikersAmong";
import { BattleFoesView } from "@/pvp/battleground/views/BattleFoesView";
import { MapLXWarFoeView } from "@/pvp/battleground/views/MapLXWarFoeView";
import type { MapData } from "@/world/map/MapData";
import { arenaBossOf, birthOfGuild, isSheltered } from "./arena";
import { FamilyScuffleNodeHandler } from "./FamilyScuffleNodeHandler";
import { scuffleMode } from "./scuffleMode";
import { MapFSRightView } from "./views/MapFSRightView";
import { MapFSTopView } from "./views/MapFSTopView";

/** The player is warned for so long when others fall upon him, and not again before he has been left in peace. */
const WARNING_MS = 3000;
const PEACE_MS = 8000;
/** The bar of the boss whom the player fights is clear of the panel with all of them. */
const BOSS_BAR_TOP = 146;

/** The scuffle of the guilds. The player goes for whom he has picked, and else for the nearest boss. */
export class MapFamilyScuffleObiter extends MapBattlegroundObiter {
  /** The picked player or boss. */
  private _selectedId = 0;
  private atkFoeView: MapLXWarFoeView | undefined;
  private warningView: AttackedWarningView | undefined;
  /** Since when others have struck at the player, on the frame clock. */
  private attackedSince: number | undefined;
  /** The boss whom the player fights, or has turned from to fight somebody else. */
  private bossId = 0;
  /** Of those who strike at the player, the one who is shown until he lets go. */
  private assailant: RoleHandler | undefined;
  override readonly isContested = true;

  constructor() {
    super(scuffleMode);
  }

  get bosses(): FamilyScuffleNodeHandler[] {
    return [...this._foesDic.values()].filter((unit) => unit instanceof FamilyScuffleNodeHandler);
  }

  override get bossOwner(): RoleHandler | undefined {
    const boss = this.bosses.find(({ data, isDie }) => data.id === this.bossId && !isDie);
    const { uid = 0 } = (boss && this._belongInfo.get(boss.data.id)) ?? {};
    const owner = uid === App.playerVo.uid ? this._playerHandler : this._roleDict.get(uid);
    return owner?.isDie ? undefined : owner;
  }

  /** The player goes on with its boss whoever strikes at it. Striking back is up to him, so he sees who that is. */
  override get opponent(): RoleHandler | undefined {
    return this.assailant ?? super.opponent;
  }

  override isSheltered({ data, x, y }: RoleHandler): boolean {
    return isSheltered(data.camp ?? 0, { x, y });
  }

  override isRed(guild: number): boolean {
    return guild !== App.playerVo.familyid;
  }

  protected override init(map: MapData): void {
    this._playerHandler.data.camp = App.playerVo.familyid;
    super.init(map);
    this.addPanel(new MapFSTopView(this));
    this.addPanel(new BattleFoesView("MapFSLeftView", this));
    this.addPanel(new MapFSRightView());
    this.atkFoeView = this.addPanel(new MapLXWarFoeView());
    this.warningView = this.addPanel(new AttackedWarningView());
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(QVEvent.HEARTBEAT, this.updateWarning, this);
    this.events.addGevent(QVEvent.HEARTBEAT, this.updateAssailant, this);
  }

  protected override home(): XY {
    return birthOfGuild(App.playerVo.familyid);
  }

  protected override isFoe(unit: BaseAvatarHandler): boolean {
    return !(unit instanceof RoleHandler) || unit.data.camp !== App.playerVo.familyid;
  }

  protected override chooseTarget(): BaseAvatarHandler | undefined {
    const picked = this.getAvatarById(this._selectedId);
    if (picked && !picked.isDie && !(picked instanceof RoleHandler && this.isSheltered(picked))) return picked;
    this._selectedId = 0;
    return nearest(
      this._playerHandler,
      this.bosses.filter(({ isDie }) => !isDie),
    );
  }

  protected override targetChanged(target: BaseAvatarHandler | undefined): void {
    this.atkFoeView?.atkFoe(target);
    if (target instanceof FamilyScuffleNodeHandler) this.bossId = target.data.id;
    const bar = NpcHpView.of(target?.data);
    if (bar) bar.set({ top: BOSS_BAR_TOP }).show(target?.data);
    else existing(NpcHpView)?.hide();
  }

  protected override gotoBirth(): void {
    this._selectedId = 0;
    super.gotoBirth();
  }

  protected override addNode(node: NodeVO): void {
    this.resetBossPos(node);
    this._foesDic.set(node.id, new FamilyScuffleNodeHandler(node));
  }

  protected override __selectedFoeHandler({ id, familyid }: FoeChoice): void {
    const boss = this.bosses.find(({ data }) => data.id === id);
    const refusal = this.refusalOf(id, familyid, boss);
    if (refusal) {
      showTip(refusal, boss?.data.name ?? "");
      return;
    }
    if (boss) showTip(arenaBossOf(boss.data.nodeType)?.isMain ? "fs_8" : "fs_12", boss.data.name);
    else showTip("lxw45");
    this._selectedId = id;
    this._playerHandler.selectedFoe = undefined;
    this.checkNextAction();
  }

  private refusalOf(id: number, guild: number | undefined, boss?: FamilyScuffleNodeHandler): string | undefined {
    if (id === App.playerVo.uid) return "s25";
    if (guild && guild === App.playerVo.familyid) return "fs_18";
    if (this._is_revival) return "214";
    if (boss) return boss.isDie ? "fs_13" : undefined;
    const role = this._roleDict.get(id);
    if (!role) return "lxw48";
    if (role.isDie) return "lxw40";
    return this.isSheltered(role) ? "lxw41" : undefined;
  }

  private updateWarning(): void {
    const latest = Math.max(Number.NEGATIVE_INFINITY, ...Object.values(this.mode.record.atkSelfDict));
    this.attackedSince = latest > GApp.timer - PEACE_MS ? (this.attackedSince ?? GApp.timer) : undefined;
    const isNews = this.attackedSince !== undefined && this.attackedSince > GApp.timer - WARNING_MS;
    if (isNews && !this._is_revival) this.warningView?.show();
    else this.warningView?.hide();
  }

  private updateAssailant(): void {
    const standing = this.foes.filter(({ isDie }) => !isDie);
    const strikers = strikersAmong(standing, this.mode.record.atkSelfDict);
    if (!this.assailant || !strikers.includes(this.assailant)) [this.assailant] = strikers;
  }
}
