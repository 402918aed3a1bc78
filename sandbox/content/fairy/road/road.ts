import { RoadSwitch } from "@/fairy/road/protocol";
import { medallion } from "../../art/recipes/medallion";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { points, prize } from "../../guide/daily/prizes";

/** The chapter at which the road and its first mode open. */
export const ROAD_CHAPTER = 29;

const functions = defineFunctions([
  {
    id: RoadSwitch.Road,
    name: "仙途",
    opens: atChapter(ROAD_CHAPTER),
    preview: {
      desc: "云游四海，与诸仙论剑争锋",
      art: medallion("mountain-road", "", { size: 120 }),
      reward: prize(points(20)),
    },
  },
]);

export default defineContent({
  tables: functions.tables,
  files: functions.files,
  images: pageScenery({ fairy_road: ["heaven", 0.6] }),
  texts: {
    fairy_road: "仙途",
    fairyroad80: "行走仙途，论剑争锋，所得仙缘可在仙途商店兑换奇珍。",
    road_shop: "仙途商店",
    road_rank: "我的排名：{}",
  },
});
