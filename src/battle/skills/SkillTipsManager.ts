import { singleton } from "@/core/utils/singleton";

const TOP_SKILL_LEVEL = 10;

// Classes, so that a tip can tell by `instanceof` which kind of skill it has been given.

export class ShikigamiSkillVo {
  constructor(
    readonly needLv: number,
    readonly buffId: number,
    readonly starGrade: number,
  ) {}
}

export class ShikigamiActiveSkillVo {
  constructor(
    readonly skillId: number,
    readonly starGrade: number,
    readonly modul?: string,
  ) {}
}

export class BigSkillTipVo {
  constructor(
    readonly needLv: number,
    readonly attributeId: number,
    readonly starGrade: number,
  ) {}
}

export class FamilyMonsterActiveSkillVo {
  constructor(
    readonly skillId: number,
    readonly modul?: string,
  ) {}
}

/** Makes the records that skill tips show. */
export class SkillTipsManager {
  static get instance(): SkillTipsManager {
    return singleton(SkillTipsManager);
  }

  createShikigamiSkillVo(needLv: string, buffId: string, star: number): ShikigamiSkillVo {
    return new ShikigamiSkillVo(Number.parseInt(needLv, 10), Number.parseInt(buffId, 10), star);
  }

  /** Without a star the tip shows the skill's first level. */
  createShikigamiActiveSkillVo(baseSkillId: number, star = 0, modul?: string): ShikigamiActiveSkillVo {
    return new ShikigamiActiveSkillVo(baseSkillId + Math.min(TOP_SKILL_LEVEL, star || 1), star, modul);
  }

  createBigSkillVo(needLv: number, attributeId: number, star: number): BigSkillTipVo {
    return new BigSkillTipVo(needLv, attributeId, star);
  }

  createFamilyMonsterActiveSkillVo(skillId: number, modul?: string): FamilyMonsterActiveSkillVo {
    return new FamilyMonsterActiveSkillVo(skillId, modul);
  }
}
