/*
 * Supplies the page on which players reclaim yesterday's missed rewards, open from chapter 20: its
 * switch, help, banners, icons and texts. The two kinds of reward, day tasks and activity boxes,
 * are held together by RetrieveType, which picks the icon's file as well as the text's key.
 */
import { RETRIEVE_SWITCH, RetrieveType } from "@/guide/retrieve/protocol";
import { getFucRetrieveIcon, RETRIEVE_NOTICE } from "@/guide/retrieve/retrieveArt";
import { banner } from "../../art/recipes/banner";
import { medallion } from "../../art/recipes/medallion";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { defineHowTo } from "../../widgets/defineHowTo";

const functions = defineFunctions([{ id: RETRIEVE_SWITCH, name: "奖励找回", opens: atChapter(20) }]);

/**
 * The free claim of one half is promised here and again in retrieve_1, so a change of terms has to
 * reach both.
 */
const howTo = defineHowTo("retrieve", "如何找回", "blue", [
  ["scroll-unfurled", "昨日错过", "没做完的任务、秘境与首领，次日仍可领奖。"],
  ["open-treasure-chest", "免费找回", "不花分文，领回原有奖励的一半。"],
  ["hourglass", "当日有效", "过了零点便不再保留，记得及时领取。"],
]);

/**
 * A further RetrieveType needs its own icon under files and its own retrieve_type_ text, since
 * both are listed by hand.
 */
export default defineContent(functions, howTo, {
  groups: { RetrieveFrame: ["daily_json"] },
  sheets: { daily: { frames: { retrieve_banner: banner("失而复得", "open-treasure-chest", "blue", { height: 96 }) } } },
  files: {
    [RETRIEVE_NOTICE]: banner("失而复得", "open-treasure-chest", "blue", { subtitle: "昨日错过之礼，今日仍为你留着" }),
    [getFucRetrieveIcon(RetrieveType.DayTasks)]: medallion("scroll-unfurled", "", { size: 72 }),
    [getFucRetrieveIcon(RetrieveType.ActivityBoxes)]: medallion("open-treasure-chest", "", { size: 72 }),
  },
  texts: {
    retrieve_1: "昨日错过的奖励，今日可免费找回一半",
    retrieve_2: "有奖励可找回",
    retrieve_3: "前往找回",
    retrieve_tab: "找回",
    retrieve_all: "全部找回",
    retrieve_none: "没有错过任何奖励",
    [`retrieve_type_${RetrieveType.DayTasks}`]: "每日任务",
    [`retrieve_type_${RetrieveType.ActivityBoxes}`]: "活跃宝箱",
  },
});
