import { ConditionType } from "@/core/conditions/ConditionType";
import type { GiftPackTemp, PrivilegeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { sumOf } from "@/core/utils/lists";
import { FOR_MONEY, type Renewal } from "@/shop/packs/rules";
import { getFuLiGuanTogIcon, getFuLiGuanTogUnselIcon, passBanner } from "@/shop/passes/passArt";
import { ACTIVATION_TYPE, PASS_PRIVILEGE, passRule } from "@/shop/passes/rules";
import type { Tone } from "../../art/color";
import type { Subject } from "../../art/icon";
import type { Picture } from "../../art/picture";
import { banner } from "../../art/recipes/banner";
import { skillIcon } from "../../art/recipes/skillIcon";
import { rowsBy } from "../../build/defineContent";
import { allOf, type ConditionRecipe, privilegeRows } from "../../core/privilegeRows";
import { definePacks, type PackRecipe } from "../definePacks";
import { join } from "../growthGoods";

/** The goal, what everybody gets (one kind of goods), and what those get who have bought the pass. */
export type PassTier = readonly [target: number, free: string, best: string];

export interface PassRecipe {
  type: number;
  name: string;
  subtitle: string;
  art: [subject: Subject, tone: Tone];
  /** From when on it is shown. */
  from: ConditionRecipe;
  /** The VIP grade that may buy it. */
  vip?: number;
  /** The price and the former one, in yuan unless there is a `buytype`. Each step is bought by itself. */
  price: readonly [price: number, before: number];
  buytype?: number;
  /** When it starts afresh, all bought steps included. */
  renews?: Renewal;
  /** The tiers of each step; most passes have one. */
  steps: readonly (readonly PassTier[])[];
}

/** The button of the hall, whose picture a pass has in the list of offers. */
export const HALL_BUTTON = "GIVE_TICKET";

const IDS_PER_TYPE = 1000;
const IDS_PER_STEP = 50;
const STEPS_PER_PASS = 10;

function tiersOf({ type, steps }: PassRecipe): PackRecipe[] {
  const { mastype = 0, stepBy, oneList } = passRule(type) ?? {};
  const lengthBefore = (step: number) => sumOf(steps.slice(0, step), ({ length }) => length);
  return steps.flatMap((tiers, step) =>
    tiers.map(([target, free, best], index) => ({
      tid: mastype * IDS_PER_TYPE + step * IDS_PER_STEP + index + 1,
      mastype,
      sontype: stepBy === "sontype" ? step + 1 : 0,
      p3: type,
      p4: String(step + 1),
      value1: target,
      value4: index + (oneList ? lengthBefore(step) : 0),
      goods: join(free, best),
    })),
  );
}

function activationsOf(recipe: PassRecipe) {
  const { type, name, steps, vip, buytype = FOR_MONEY, renews } = recipe;
  const [price, before] = recipe.price;
  const { oneList } = passRule(type) ?? {};
  return (oneList ? steps : steps.slice(0, 1)).map(
    (_step, index): GiftPackTemp => ({
      tid: ACTIVATION_TYPE * IDS_PER_TYPE + type * STEPS_PER_PASS + index,
      mastype: ACTIVATION_TYPE,
      sontype: type,
      name,
      icon: HALL_BUTTON,
      p3: type,
      ...(oneList && { p4: String(index + 1) }),
      buytype,
      price,
      p2: before,
      renews,
      ...(vip && { type1: ConditionType.SuperVip, value1: vip }),
    }),
  );
}

const picturesOf = ({ type, name, subtitle, art: [subject, tone] }: PassRecipe) => [
  [IconManager.getBannerImg(passBanner(type)), banner(name, subject, tone, { subtitle })],
  [getFuLiGuanTogIcon(type), skillIcon(subject, tone)],
  [getFuLiGuanTogUnselIcon(type), skillIcon(subject, "ink")],
];

/** Passes with their pictures, as `tables` and `files` of a content module. */
export function definePasses(recipes: readonly PassRecipe[]) {
  const packs = definePacks(recipes.flatMap(tiersOf));
  const activations = rowsBy("tid", recipes.flatMap(activationsOf));
  const privileges = recipes.map(({ type, from }) => privilegeRows(PASS_PRIVILEGE, type, [allOf(from)]));
  return {
    tables: {
      ...packs.tables,
      indulgencegifttemp: { ...packs.tables.indulgencegifttemp, ...activations },
      privilegetemp: Object.assign({}, ...privileges) as Record<string, PrivilegeTemp>,
    },
    files: Object.fromEntries(recipes.flatMap(picturesOf)) as Record<string, Picture>,
  };
}
