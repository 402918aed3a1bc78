import { BattleAvo } from "@/battle/records/BattleAvo";
import { UnitType } from "@/battle/records/UnitType";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { qualityColor } from "@/core/goods/qualities";
import { MS_PER_SECOND } from "@/core/time/units";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { cardRow, presentRow } from "../model/rules";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The milliseconds between the attacks of a companion whose skill names none. */
    SHIKIGAMI_COMM_CD: number;
  }
}

const LEAST_INTERVAL = 450;

/** A companion as a unit of the map. Its `id` is its slot. */
export class ShikigamiVo extends BattleAvo {
  override type: number = UnitType.Shikigami;
  override speed = StaticData.ROLE_SPEED;
  /** The card. */
  subType = 0;
  life_grade = 0;
  inhe = 0;
  grade = 0;
  stage = 0;
  talent = 0;
  shikigamiTemp: UpgradeTemp | undefined;
  nameColor: number | undefined;

  /** The milliseconds between two attacks: by its card, and with its attributes. */
  comm_cd = StaticData.SHIKIGAMI_COMM_CD;
  atkSpeed = this.comm_cd;
  /** On the frame clock. */
  nextAtkTime = 0;

  /** Takes over what a line-up says of it. */
  updateByEntry({
    s = 0,
    m = "",
    g = 0,
    stage = 0,
    talent = 0,
    life_grade = 0,
    inhe = 0,
    attr,
    buff,
    skill,
    queue,
  }: CompanionEntry): void {
    Object.assign(this, { subType: s, model: m, grade: g, stage, talent, life_grade, inhe, skill, queue });
    if (attr) this.attr.toBaseAttr(attr);
    if (buff) {
      this.attr.clearBuffList();
      this.attr.addBuffList(buff);
    }
    this.updateShikigamiTemp();
  }

  updateShikigamiTemp(): void {
    this.shikigamiTemp = cardRow(this.subType);
    if (!this.shikigamiTemp) return;
    const { name = "", qua = 0, skillid } = presentRow(this.shikigamiTemp, this.life_grade);
    const seconds = skillid && TemplateManager.getSkillTempById(skillid)?.cd;
    this.showName = true;
    this.name = name;
    this.nameColor = qualityColor(qua + this.inhe);
    this.comm_cd = seconds ? seconds * MS_PER_SECOND : StaticData.SHIKIGAMI_COMM_CD;
  }

  updateAtkSpeed(): number {
    this.atkSpeed = Math.max(LEAST_INTERVAL, SkillUtils.hastened(this.comm_cd, this.attr));
    return this.atkSpeed;
  }
}
