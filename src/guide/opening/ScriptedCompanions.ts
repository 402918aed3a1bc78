/*
 * Creates the companions of the opening scene and lets them cast. A companion is kept by its id:
 * the first record with an id summons it, and later ones change its model and attributes. `cast`
 * looks it up by the same id, works out an attack from its data and strikes the target directly,
 * with the visuals as an addition. `dispose` takes them all off again.
 */
import { shakeScreen } from "@/battle/actions/shakeScreen";
import { AttackVO } from "@/battle/records/AttackVO";
import { BattleAvo } from "@/battle/records/BattleAvo";
import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import type { SkillShow } from "@/battle/records/skillTables";
import { UnitType } from "@/battle/records/UnitType";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { BattleAvatarHandler } from "@/battle/units/BattleAvatarHandler";
import { SkillAction } from "@/battle/visuals/SkillAction";
import { SkillNameAction } from "@/battle/visuals/SkillNameAction";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { ClockManager } from "@/core/time/ClockManager";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FollowView } from "@/world/avatar/views/FollowView";
import type { ScriptedCompanion } from "./script";

const TITLE_LIFT = 15;
/** By companion id. */
const VOICES: Readonly<Record<number, string>> = { 1: SoundIds.nazha_jineng, 2: SoundIds.aobing_jineng };

/** The spirits of the opening scene. They have no mind of their own: they stand, and cast what the script says. */
export class ScriptedCompanions {
  private readonly _shikigamis = new Map<number, BattleAvatarHandler<BattleAvo, FollowView>>();

  constructor(private readonly owner: BaseAvatarHandler) {}

  /** Brings a companion onto the map, or changes the one with this id. */
  createShikigami(record: ScriptedCompanion): void {
    // For a companion that is already there, the name, place and effect in the record are ignored.
    const companion = this._shikigamis.get(record.i) ?? this.summon(record);
    companion.data.model = record.m;
    companion.data.attr.toBaseAttr(record.attr ?? {});
    companion.avatar.updatePart(record.m);
  }

  /** Answers whether there is such a companion and such a skill. Without a show the target is hit all the same. */
  cast(id: number, skillId: number, show: SkillShow | undefined, target: BaseAvatarHandler): boolean {
    const companion = this._shikigamis.get(id);
    const temp = TemplateManager.getSkillTempById(skillId);
    // Checked before anything is shown or struck, so false means that nothing has happened.
    if (!companion || !temp) return false;

    const skill = SkillUtils.prepare(temp, new SkillAttackVO(), 1);
    const attack = SkillUtils.formatSkillData(SkillUtils.formatAttack(skill, companion.data, new AttackVO()), show);
    // Written last, so that these values win: the hit is marked as the player's but comes from the
    // companion's place.
    Object.assign(attack, { isplayer: true, atkx: companion.x, atky: companion.y });
    if (show) {
      companion.face(target);
      SkillAction.action(show, companion.avatar, target.avatar);
      shakeScreen(show);
      if (show.action) companion.setAction(show.action);
      // Above the head: with `y` 600 and `heady` 120 the title stands at 465.
      SkillNameAction.do(show.title, companion.x, companion.y - companion.avatar.heady - TITLE_LIFT);
    }
    target.bruise(attack, false);
    // Ids other than 1 and 2 cast without a voice.
    const voice = VOICES[id];
    if (voice) App.sound.playEff(voice);
    return true;
  }

  dispose(): void {
    for (const companion of this._shikigamis.values()) companion.dispose();
    this._shikigamis.clear();
  }

  private summon({ i: id, n: name = "", m: model, x = 0, y = 0, showeff, showdelay = 0 }: ScriptedCompanion) {
    const master = this.owner.data;
    const looks = { name, showName: name !== "", model, x, y, dir8: AvatarConsts.L_T };
    const record = Object.assign(new BattleAvo(), looks, { type: UnitType.Shikigami, id, oid: master.oid, master });
    record.attr.master = master.attr;
    const companion = new BattleAvatarHandler(record, new FollowView());
    // Entered before the effect starts, so a second record with this id during `showdelay` finds
    // this companion and summons no other.
    this._shikigamis.set(id, companion);
    if (showeff) {
      // Hidden until `showdelay` has passed, so that it seems to step out of the effect. Without
      // an effect it is not hidden at all.
      companion.hideAvatar();
      SkillAction.do(showeff, AvatarConsts.B_B, x, y);
      App.sound.playEff(SoundIds.nazhachuxian);
      ClockManager.setTimeout(() => companion.showAvatar(), companion.avatar, showdelay);
    }
    return companion;
  }
}
