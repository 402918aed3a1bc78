/*
 * Runs the battle map of the demon hunt on top of the general formation map. It empties the battle
 * state, opens its panels and then follows events: full battle news goes to the inherited
 * formationChanged, and camp news to the skill countdown. The demon on show is remembered, so that
 * its life bar is built once and afterwards only moved. Attacks pass through playAttack, which
 * treats the demon's special skills apart and leaves the rest to the base class.
 */
import { NpcHpView } from "@/battle/hud/NpcHpView";
import { SkillWarningView } from "@/battle/hud/SkillWarningView";
import { playBossSkill, warnOfBossSkill } from "@/battle/maps/bossAttack";
import type { Disposable } from "@/battle/maps/fightSlots";
import { BattleData } from "@/battle/records/BattleData";
import { MonsterVO } from "@/battle/records/MonsterVO";
import { SkillType } from "@/battle/records/SkillType";
import { type SkillShow, skillFamily } from "@/battle/records/skillTables";
import type { GridHandler } from "@/battle/units/GridHandler";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { existing } from "@/core/utils/singleton";
import { MapLayersEffect } from "@/world/effects/MapLayersEffect";
import type { MapData } from "@/world/map/MapData";
import type { FormationAttack, Hit } from "@/world/map/protocol";
import { SectWarChatView } from "../formation/chat/SectWarChatView";
import { FamilyWarSkillView } from "../formation/hud/FamilyWarSkillView";
import { MapFormationObiter } from "../formation/MapFormationObiter";
import type { Formation, FormationBoss } from "../formation/protocol";
import { campSkillMode } from "./devilMode";
import { FKDRewardView } from "./hud/FKDRewardView";
import { FKDRightView } from "./hud/FKDRightView";
import { SkillCountdown } from "./hud/SkillCountdown";

const BAR = { top: 4, layers: 5, title: 5 };
/** The banner counts waves. */
const WAVE = "b";
/** A skill that is readied, where none is. */
const NO_SKILL = -1;

/** The battle for the guild's camp, in which one demon comes after the other. */
export class MapFamilyKillDevilObiter extends MapFormationObiter {
  protected override readonly labelsBosses = false;
  private readonly panels: Disposable[] = [];
  private readonly warning = new SkillCountdown();
  /** The demon that the bar shows. */
  private demon: MonsterVO | undefined;

  override dispose(): void {
    super.dispose();
    // The splice empties the list while handing out its panels, so a second call finds none to
    // dispose of twice.
    for (const panel of this.panels.splice(0)) panel.dispose();
    this.warning.dispose();
    existing(NpcHpView)?.hide();
    existing(SkillWarningView)?.hide();
  }

  /**
   * Looked up at each call, since init puts a new object in its place.
   */
  protected override formation(): Formation {
    return App.fkd.battleInfo;
  }

  protected override init(map: MapData): void {
    // What the last battle has left would show until the server's word is there.
    App.fkd.battleInfo = {};
    // Both are emptied before the base class starts, so that its set-up cannot pick up old
    // fighters or an old demon.
    App.fkd.battleDetialInfo = {};
    super.init(map);
    this.panels.push(
      new FKDRewardView(),
      new FKDRightView(),
      new FamilyWarSkillView(campSkillMode),
      new SectWarChatView(),
    );
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.FAMILY_KILL_TOTAL_INFO, this.formationChanged, this);
    this.events.addGevent(GEvent.FAMILY_KD_DAMAGE, this.attacked, this);
    this.events.addGevent(GEvent.FAMILY_KILL_DEVIL_CAMP, () => this.warning.show(App.fkd.battleInfo.st ?? 0));
  }

  /**
   * The same id means the same demon, and only its life is moved on. Another id gets a new record,
   * a new bar and a banner: after 2 kills, it announces wave 3.
   */
  protected override bossChanged({ id, name, hp, lefthp }: FormationBoss): void {
    if (this.demon?.id === id) {
      this.showLife(lefthp);
      return;
    }
    const attr = BattleData.of({ hp, lefthp });
    this.demon = Object.assign(new MonsterVO(), { id, name, attr, isboss: 1, forward: BAR.title, hpc: BAR.layers });
    NpcHpView.instance.set({ top: BAR.top });
    NpcHpView.instance.show(this.demon);
    new MapLayersEffect().show((App.fkd.battleInfo.kill ?? 0) + 1, WAVE);
  }

  /**
   * Hits on others leave the bar alone. A hit that names no remaining life counts as 0 left.
   */
  protected override hitLanded({ id, l = 0 }: Hit): void {
    if (this.demon?.id === id) this.showLife(l);
  }

  private showLife(lefthp: number): void {
    // The record has to change first, as the bar is given the record and not the number.
    this.demon?.attr.setLefthp(lefthp);
    existing(NpcHpView)?.progress(this.demon);
  }

  /**
   * News can carry two skills: nsid, which is being readied and gets a warning on the ground, and
   * csid, which strikes now. The two are handled independently, so one blow can strike and
   * announce the next.
   */
  protected override playAttack(
    news: FormationAttack,
    attacker: GridHandler,
    target: GridHandler,
  ): SkillShow | undefined {
    const { csid = 0, nsid = 0 } = news;
    // Only the demon marks the ground: the members' blows would draw the mark away from it.
    if (attacker.isBoss && nsid !== NO_SKILL) warnOfBossSkill(attacker, target, nsid);
    // A skill without a row in the table also takes the ordinary way.
    if (TemplateManager.getRow("skilltemp", csid)?.mtype !== SkillType.Boss) {
      return super.playAttack(news, attacker, target);
    }
    playBossSkill(attacker, target, csid);
    return StaticData.BOSS_SKILL_INFO[skillFamily(csid)];
  }
}
