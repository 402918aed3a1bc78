import type { Disposable } from "@/battle/maps/fightSlots";
import { MapRoleObiter } from "@/battle/maps/MapRoleObiter";
import { MapUtils } from "@/battle/maps/MapUtils";
import type { AttackVO } from "@/battle/records/AttackVO";
import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { UnitType } from "@/battle/records/UnitType";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { RoleHandler } from "@/battle/units/RoleHandler";
import { prepareWarSkillTitles, showWarSkillTitle } from "@/battle/visuals/warSkillTitles";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { GMath, type XY } from "@/core/utils/GMath";
import { clamp } from "@/engine/math";
import type { MapData } from "@/world/map/MapData";
import type { Hit, HitRecord } from "@/world/map/protocol";
import { GamepadManager } from "@/world/scene/GamepadManager";
import { MapStatus } from "@/world/scene/MapController";
import type { BattleMode } from "./BattleMode";
import { distanceTo } from "./rules";
import { LXWRevivalView } from "./views/LXWRevivalView";

/** From so near the player strikes. */
const ATTACK_DIS = 120;
/** He walks no further at a time, and then looks round again. */
const STRIDE = 260;
/** With the joystick he goes so far, and then looks where it points. */
const STEER_STEP = 90;
/** The ground ends so far inside the map. */
const MAP_MARGIN = 150;
const BIRTH_SPREAD = 50;

/**
 * A battle between sides on a shared map. The player fights by itself, casts the skills that it has bought, and comes
 * back after each death. A mode says who is a foe, whom to go for, and what stands round the map.
 */
export abstract class MapBattlegroundObiter extends MapRoleObiter {
  protected override readonly exitQuestion = "war_leave";
  private readonly skillVoDict = new Map<number, SkillAttackVO>();
  /** Handed to the player's choice of skills, and not cast yet. */
  private nowSkillVo: SkillAttackVO | undefined;
  private readonly panels: Disposable[] = [];

  constructor(protected readonly mode: BattleMode) {
    super();
  }

  /** The players of other sides. */
  get foes(): RoleHandler[] {
    return [...this._roleDict.values()].filter((role) => this.isFoe(role));
  }

  get target(): BaseAvatarHandler | undefined {
    return this.liveTarget;
  }

  /** Hook: the foe with whom the player has to do just now. */
  get opponent(): RoleHandler | undefined {
    return this.foes.find((foe) => foe === this.target);
  }

  /** Whether the bosses have owners, to whose side they fall. */
  readonly isContested: boolean = false;

  /** Hook: whose the boss is that the player fights. */
  get bossOwner(): RoleHandler | undefined {
    return undefined;
  }

  protected abstract isFoe(unit: BaseAvatarHandler): boolean;

  /** Whether news shows the names of a side in red, and not in blue. */
  abstract isRed(side: number): boolean;

  /** Hook: whether a player stands where nobody can strike him. */
  isSheltered(_role: RoleHandler): boolean {
    return false;
  }

  /** Whom the player turns to now. Beside a unit of his own side he only stands. */
  protected abstract chooseTarget(): BaseAvatarHandler | undefined;

  /** Beside a player who stands by his own the companions rest as well, and shoot at no distant tower. */
  override getCurrMonster(): undefined {
    return undefined;
  }

  override actionNext(): boolean {
    if (this._mapStatus !== MapStatus.Running || this._is_revival) return false;
    if (this.steer()) return true;
    const player = this._playerHandler;
    const target = this.chooseTarget();
    const foe = target && !target.unAtk && this.isFoe(target) ? target : undefined;
    player.selectedFoe = foe;
    this.targetChanged(target);
    if (target && !target.isDie && !MapUtils.calcAttackDis(player, target, ATTACK_DIS)) this.walkTowards(target);
    else if (foe) this.strike(foe);
    else player.waitNextAction();
    return true;
  }

  override dispose(): void {
    for (const panel of this.panels.splice(0)) panel.dispose();
    super.dispose();
    this.nowSkillVo = undefined;
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.mode.record.atkSelfDict = {};
    prepareWarSkillTitles(this.mode.skills());
    const birth = this.birthPoint();
    if (!birth) return;
    this._playerHandler.initPos(birth);
    App.camera.moveCamera(birth.x, birth.y);
  }

  /** A panel that ends with the map. */
  protected addPanel<Panel extends Disposable>(panel: Panel): Panel {
    this.panels.push(panel);
    return panel;
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.JOYSTICK_SHOWN, () => this.actionNext());
  }

  /** While the joystick is held, the player goes where it points and fights nobody. */
  private steer(): boolean {
    const { direction } = GamepadManager.instance;
    if (direction === undefined) return false;
    const { x, y } = this._playerHandler;
    this._playerHandler.toPoint({
      x: Math.round(clamp(x + STEER_STEP * Math.cos(direction), MAP_MARGIN, this._mapW - MAP_MARGIN)),
      y: Math.round(clamp(y + STEER_STEP * Math.sin(direction), MAP_MARGIN, this._mapH - MAP_MARGIN)),
    });
    return true;
  }

  /** Hook: for the panels that show the target. */
  protected targetChanged(_target: BaseAvatarHandler | undefined): void {}

  protected override hostiles(): BaseAvatarHandler[] {
    return super.hostiles().filter((unit) => this.isFoe(unit));
  }

  protected override strike(foe: BaseAvatarHandler): void {
    this.markAttackPoint(foe);
    this.playerAttack(this.getPlayerAttackVo(foe));
  }

  /** The player's blow, with the first bought skill that fits the target. */
  getPlayerAttackVo(target: BaseAvatarHandler): AttackVO | undefined {
    this.nowSkillVo ??= this.nextSkill(target instanceof RoleHandler);
    const attack = this._playerHandler.attack(target);
    if (attack && attack.skillId === this.nowSkillVo?.tid) this.noteCast(attack.skillId);
    return attack;
  }

  private nextSkill(isPlayer: boolean): SkillAttackVO | undefined {
    const id = this.mode.record.skills.find((each) => isPlayer || each !== StaticData.LXW_SKILL_ID_1);
    const temp = TemplateManager.getRow("skilltemp", id ?? 0);
    if (!temp) return undefined;
    const skill = this.skillVoDict.get(temp.id) ?? SkillUtils.prepare(temp, new SkillAttackVO(), 1);
    this.skillVoDict.set(temp.id, skill);
    App.skillai.addSkillVo(skill);
    return skill;
  }

  private noteCast(id: number): void {
    const { skills, skillcd } = this.mode.record;
    skills.splice(skills.indexOf(id), 1);
    skillcd[id] = GApp.timer;
    this.nowSkillVo = undefined;
    showWarSkillTitle(id, this._playerHandler);
    this.mode.skillsChanged();
  }

  protected override __mapAttackHandler(batches: readonly HitRecord[]): void {
    super.__mapAttackHandler(batches);
    for (const { u, at, l } of batches) if (at === UnitType.Role) for (const { id } of l) this.noteAttack(u, id);
  }

  /** Another player has struck somebody. */
  protected noteAttack(attacker: number, victim: number): void {
    if (victim === App.playerVo.uid) this.mode.record.atkSelfDict[attacker] = GApp.timer;
  }

  protected override applyHit(hit: Hit, batch: HitRecord): void {
    if (!this._is_revival || hit.id !== App.playerVo.uid) super.applyHit(hit, batch);
  }

  protected override showAttacker(batch: HitRecord, target: BaseAvatarHandler | undefined): void {
    super.showAttacker(batch, target);
    const role = this._roleDict.get(batch.u);
    if (role && batch.st && this.mode.skills().includes(batch.st)) showWarSkillTitle(batch.st, role);
  }

  protected override gotoBirth(): void {
    super.gotoBirth();
    this.targetChanged(undefined);
  }

  protected override birthPoint(): XY | undefined {
    const home = this.home();
    const near = (coordinate: number) => coordinate + GMath.randomInt(-BIRTH_SPREAD, BIRTH_SPREAD);
    return home && { x: near(home.x), y: near(home.y) };
  }

  /** Hook: where the player's side comes to life. */
  protected home(): XY | undefined {
    return this._birthNodes[0];
  }

  protected override showRevival(seconds: number): Disposable {
    const view = new LXWRevivalView(this.mode);
    view.show(seconds);
    return view;
  }

  private walkTowards(target: XY): void {
    const player = this._playerHandler;
    const distance = distanceTo(player, target);
    const share = Math.min(STRIDE, distance - ATTACK_DIS * 0.8) / distance;
    player.toPoint({
      x: Math.round(player.x + (target.x - player.x) * share),
      y: Math.round(player.y + (target.y - player.y) * share),
    });
  }
}
