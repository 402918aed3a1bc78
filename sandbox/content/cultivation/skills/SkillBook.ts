import { type SkillShow, skillIdOf } from "@/battle/records/skillTables";
import type { SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { SourceJump } from "@/items/tips/protocol";
import { RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { skillIcon } from "../../art/recipes/skillIcon";
import { times } from "../../art/svg";
import { calledSkill } from "../../battle/calledSkill";
import { type Content, defineContent } from "../../build/defineContent";
import type { GoodsRecipe } from "../../core/goods/defineGoods";

export type Art = [icon: string, tone: Tone];

export const TOP_GRADE = 100;
export const TOP_STAR = 10;
const SHARE_PER_STAR = 0.1;
const FOUND_AT = [SourceJump.ChapterBoss, SourceJump.Road].join();

/** What a skill's blow deals at a level, in thousandths of an attack. */
export const shareAt = (share: number, level: number): number => Math.round(share * (1 + (level - 1) * SHARE_PER_STAR));

/** The rows of one page of skills. */
export class SkillBook extends RowBook {
  private readonly shows: Record<number, SkillShow> = {};

  /** @param page The link that leads to the page. */
  constructor(private readonly page: number) {
    super();
  }

  /** Levels 1 to 10 of a skill. One without a show is never cast, and only tells what it gives. */
  addSkill(
    { family, name, art, sort, show }: { family: number; name: string; art: Art; sort: number; show?: SkillShow },
    row: (level: number) => Partial<SkillTemp>,
  ): void {
    const mtype = Math.floor(family / 1000);
    const levels = times(TOP_STAR, (index) => ({
      id: skillIdOf(family, index + 1),
      name,
      mtype,
      icon: family,
      sort,
      ...row(index + 1),
    }));
    this.skills.push(...levels);
    this.files[IconManager.getSkillIconByIcon(family)] = skillIcon(...art);
    if (!show) return;
    const { staticData, files } = calledSkill(family, name, art, show);
    Object.assign(this.shows, staticData.SKILL_INFO);
    Object.assign(this.files, files);
  }

  /** Goods that are found on the road and used on the page. */
  addGoods(...recipes: readonly GoodsRecipe[]): void {
    this.goods.push(...recipes.map((recipe) => this.placed(recipe)));
  }

  /** Goods that serve the stars of one skill, and nothing else. */
  addStarGoods({ masType, sonType }: Pick<UpgradeTemp, "masType" | "sonType">, recipe: GoodsRecipe): void {
    this.addFood({ masType, sonType, maxgrade: TOP_STAR }, recipe);
  }

  override addFood(row: Parameters<RowBook["addFood"]>[0], food: GoodsRecipe, coins?: number): void {
    super.addFood(row, this.placed(food), coins);
  }

  private placed(recipe: GoodsRecipe): GoodsRecipe {
    return { jumpid: FOUND_AT, outsrc: "关卡掉落", fucjumpid: this.page, ...recipe };
  }

  override get content(): Content {
    return defineContent(super.content, { staticData: { SKILL_INFO: this.shows } });
  }
}
