/*
 * Adds a `visuals` object to the page's scope: the view classes and skill actions that journeys
 * call directly, with a few helpers around them. The helpers gather skill rows, list the effects
 * now on the map, raise a fire spirit and make a boss record for the bar.
 */
import { DamageBuffTxt } from "@/battle/damage/DamageBuffTxt";
import { AttackedWarningView } from "@/battle/hud/AttackedWarningView";
import { NpcHpView } from "@/battle/hud/NpcHpView";
import { SkillWarningView } from "@/battle/hud/SkillWarningView";
import { BattleData } from "@/battle/records/BattleData";
import { MonsterVO } from "@/battle/records/MonsterVO";
import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillBustView } from "@/battle/visuals/banners/SkillBustView";
import { FireSkillEffect } from "@/battle/visuals/FireSkillEffect";
import { SkillAction } from "@/battle/visuals/SkillAction";
import { SkillNameAction } from "@/battle/visuals/SkillNameAction";
import { SkillView } from "@/battle/visuals/SkillView";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import type { XY } from "@/core/utils/GMath";
import { Container } from "@/engine";
import { MapChatPop } from "@/world/chat/MapChatPop";
import { MapEmoticonView } from "@/world/chat/MapEmoticonView";
import type { UnitAttrs } from "@/world/map/protocol";

declare module "@tests/driver/page/scope" {
  interface Scope {
    visuals: typeof visuals;
  }
}

export const visuals = {
  AttackedWarningView,
  DamageBuffTxt,
  MapChatPop,
  MapEmoticonView,
  NpcHpView,
  SkillAction,
  SkillBustView,
  SkillNameAction,
  SkillWarningView,

  // The common rows are already a list, while the other two tables are keyed, so their values are
  // spread in after them.
  shows: () => [
    ...StaticData.SKILL_INFO_COMMON,
    ...Object.values(StaticData.SKILL_INFO),
    ...Object.values(StaticData.BOSS_SKILL_INFO),
  ],

  effects: () =>
    App.avatarLayer.children
      .flatMap((layer) => (layer instanceof Container ? layer.children : []))
      .filter((child) => child instanceof SkillView),

  raiseSpirit(eff: string, { x, y }: XY): void {
    // The position is set first and skillVo assigned to what set returns, so the spirit has its
    // place before it gets its skill.
    new FireSkillEffect().set({ x, y }).skillVo = Object.assign(new SkillAttackVO(), { eff });
  },

  // The fields go in last and can replace the name, the icon or the attributes, as with `{ hpc: 5
  // }`, which adds the layers.
  boss: (attrs: UnitAttrs, fields: Partial<MonsterVO> = {}) =>
    Object.assign(new MonsterVO(), { isboss: true, name: "山君", icon: 201, attr: BattleData.of(attrs) }, fields),
};
