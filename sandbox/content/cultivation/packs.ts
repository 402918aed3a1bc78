/*
 * Builds the gift packs tied to rebirth stages and realm advances, and the switch behind which the
 * realm packs open. Three lists of recipes are computed from stage or step numbers, so rewards and
 * prices follow formulas. Rebirth conditions go through firstGradeOf, because a pack is planned by
 * stage while the condition counts grades. The lists are joined in definePacks and published
 * together with the switch.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { TurnupPacks, TurnupSwitch } from "@/cultivation/turnup/protocol";
import { LAST_STAGE } from "@/cultivation/turnup/rules/rebirth";
import { FOR_MONEY, PackType } from "@/shop/packs/rules";
import { REBIRTH_LINE } from "@/shop/push/pushPacks";
import { times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { cultivation, gold, points, prize } from "../guide/daily/prizes";
import { advances } from "../guide/realms";
import { definePacks, type PackRecipe } from "../shop/definePacks";
import { breakPills, spiritQi, veinStones } from "./goods";
import { firstGradeOf } from "./rebirthCurve";

/**
 * times counts from 0, stages from 1. In stagePacks, stage 4 gives 60 + 20 * 4 = 140 points, 1200
 * spiritQi, 1 + ceil(4 / 3) = 3 breakPills and 40 veinStones.
 */
const stages = times(LAST_STAGE, (index) => index + 1);

/** Free, for whoever has reached the stage. */
const stagePacks = stages.map(
  (stage): PackRecipe => ({
    tid: TurnupPacks.Stage * 1000 + stage,
    mastype: TurnupPacks.Stage,
    sontype: 1,
    type1: ConditionType.Rebirth,
    value1: firstGradeOf(stage),
    goods: prize(
      points(60 + 20 * stage),
      spiritQi(300 * stage),
      breakPills(1 + Math.ceil(stage / 3)),
      veinStones(10 * stage),
    ),
  }),
);

/**
 * A step is tied to the realm numbered one higher, hence value1. Step 2 asks for realm 3, costs 80
 * + 40 * 2 = 160 points and holds 3 breakPills.
 */
const realmPacks = advances.map(
  (step): PackRecipe => ({
    tid: TurnupPacks.Realm * 1000 + step,
    mastype: TurnupPacks.Realm,
    sontype: 1,
    type1: ConditionType.Realm,
    value1: step + 1,
    buytype: Currency.point,
    price: 80 + 40 * step,
    p3: 300,
    goods: prize(cultivation(300 * step), spiritQi(400 * step), breakPills(1 + step), gold(50_000 * step)),
  }),
);

/** Offered on the page of rebirth, and once when a stage begins. */
const pushedPacks = [2, 3, 4, 6, 8, 10].map(
  (stage, index): PackRecipe => ({
    tid: PackType.Push * 1000 + REBIRTH_LINE * 10 + index + 1,
    mastype: PackType.Push,
    sontype: REBIRTH_LINE,
    type1: ConditionType.Rebirth,
    value1: firstGradeOf(stage),
    name: "转生贺礼",
    icon: "pack_growth",
    desc: "转生之喜，修行更进一步",
    buytype: FOR_MONEY,
    price: 6 * stage,
    p3: 300,
    p6: "growth",
    goods: prize(spiritQi(1500 * stage), breakPills(2 * stage), veinStones(40 * stage)),
  }),
);

const functions = defineFunctions([{ id: TurnupSwitch.RealmPacks, name: "境界礼包", opens: atChapter(23) }]);
/**
 * The ids of the three lists must not meet. Pushed packs have ten ids to a line and use 1 to 6 of
 * them; a tenth entry would reach the number at which the next line starts.
 */
const packs = definePacks([...stagePacks, ...realmPacks, ...pushedPacks]);

export default defineContent(functions, packs);
