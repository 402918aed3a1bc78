import type { Disposable } from "@/battle/maps/fightSlots";
import type { NodeVO } from "@/battle/maps/NodeVO";
import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { MS_PER_SECOND } from "@/core/time/units";
import type { XY } from "@/core/utils/GMath";
import { MapLayersEffect } from "@/world/effects/MapLayersEffect";
import type { MapData } from "@/world/map/MapData";
import type { RoleChange, RoleRecord } from "@/world/map/protocol";
import { BossMapObiter, type BossMapOptions } from "../../modes/boss/BossMapObiter";
import { TOP_LAYER } from "../rules";
import { FallFairyReliveView } from "./FallFairyReliveView";
import { FallFairyScoreView } from "./FallFairyScoreView";
import { FallFairySkillBar } from "./FallFairySkillBar";
import { FallFairyTeamListView } from "./FallFairyTeamListView";

const PANELS: BossMapOptions["panels"] = [
  () => new FallFairyScoreView(),
  (map) => new FallFairySkillBar(map),
  (map) => new FallFairyTeamListView(map),
];

/**
 * A team climbs a map whose layers lie above one another. What the server says of the ground layer counts for the
 * present one.
 */
export class MapFallFairyObiter extends BossMapObiter {
  protected override readonly exitQuestion = "run_leave";
  /** The bought skill that is cast with the next blow. */
  private nowSkillVo: SkillAttackVO | undefined;
  private level = 0;
  private knowsLevel = false;
  private ground: readonly XY[] = [];

  constructor(panels = PANELS) {
    super({ panels });
  }

  override dispose(): void {
    App.fallfairy.isEnter = false;
    super.dispose();
  }

  protected override init(map: MapData): void {
    App.fallfairy.beginRun();
    super.init(map);
    this.ground = this._birthNodes;
    this.showLayer();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.FALL_FAIRY_LEVEL, this.updateLevel, this);
    this.events.addGevent(GEvent.SELF_ATTACK, this.noteCast, this);
  }

  // The layers

  /** How far above the ground the present layer lies. */
  private get height(): number {
    return Math.min(this.level, TOP_LAYER - 1) * this._mapH;
  }

  protected showLayer(): void {
    new MapLayersEffect().show(this.level + 1);
  }

  /** Whoever comes back to a climb under way stands at once where it has got to, and needn't walk up. */
  protected updateLevel(): void {
    const { level = 0 } = App.fallfairy.levelInfo;
    const comesBack = !this.knowsLevel;
    this.knowsLevel = true;
    if (level === this.level) return;
    const before = this.height;
    this.level = level;
    if (level >= TOP_LAYER) return;
    this.next(this.height - before);
    if (comesBack) this.gotoBirth();
  }

  /** The others go up as well. Whoever is a player soon says himself where he walks. */
  private next(rise: number): void {
    this._birthNodes = this.ground.map(({ x, y }) => ({ x, y: y - this.height }));
    for (const role of this._roleDict.values()) role.paths = [{ x: role.x, y: role.y - rise }];
    this.showLayer();
  }

  private lift<Place extends Partial<XY>>(place: Place): Place {
    return place.y !== undefined && place.y > 0 ? { ...place, y: place.y - this.height } : place;
  }

  protected override resetBossPos(node: NodeVO): void {
    super.resetBossPos(node);
    node.y -= this.height;
  }

  protected override createRole(record: RoleRecord): RoleHandler {
    return super.createRole(this.lift(record));
  }

  protected override __roleUpdateHandler(change: RoleChange): void {
    super.__roleUpdateHandler(this.lift(change));
  }

  // The skills that were bought

  protected override strike(foe: BaseAvatarHandler): void {
    this.armSkill();
    super.strike(foe);
  }

  private armSkill(): void {
    const [next] = App.fallfairy.levelInfo.skillArr;
    if (this.nowSkillVo || next === undefined || this.isSkillCd(next)) return;
    this.nowSkillVo = this.getSkillVoBySkillId(next);
    if (this.nowSkillVo) App.skillai.addSkillVo(this.nowSkillVo);
  }

  private isSkillCd(skillId: number): boolean {
    const cooldown = TemplateManager.getSkillTempById(skillId)?.cd ?? 0;
    const cast = App.fallfairy.levelInfo.skillcd[skillId] ?? 0;
    return cast > 0 && GApp.timer - cast < cooldown * MS_PER_SECOND;
  }

  private getSkillVoBySkillId(skillId: number): SkillAttackVO | undefined {
    const temp = TemplateManager.getSkillTempById(skillId);
    return temp && SkillUtils.prepare(temp, new SkillAttackVO(), 1);
  }

  private noteCast(skill: SkillAttackVO | undefined): void {
    if (!skill || skill !== this.nowSkillVo) return;
    const { skillArr, skillcd } = App.fallfairy.levelInfo;
    skillArr.shift();
    skillcd[skill.tid] = GApp.timer;
    this.nowSkillVo = undefined;
    DispatcherManager.dispatch(GEvent.FALL_FAIRY_LEVEL);
  }

  // The fallen

  protected override __updateBelongHandler(): void {
    this.updateDieInfo();
    super.__updateBelongHandler();
  }

  private updateDieInfo(): void {
    const roles: RoleHandler[] = [this._playerHandler, ...this._roleDict.values()];
    App.fallfairy.hasDie = roles.some(({ isDie }) => isDie);
    for (const role of this._roleDict.values()) {
      if (role.isDie) role.hideAvatar();
      else role.showAvatar();
    }
  }

  /** The button that lifts the fallen is ready at once. */
  protected override showRevival(seconds: number): Disposable {
    this.__updateBelongHandler();
    const view = new FallFairyReliveView();
    view.show(seconds);
    return view;
  }
}
