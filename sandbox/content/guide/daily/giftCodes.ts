/*
 * Builds a single long-running activity whose entries are gift codes with their rewards, and the
 * banner and texts for redeeming them.
 */
import { ACCOUNT_CODE_KEY } from "@sandbox/server/guide/secretCodes";
import { GIFT_CODE_ACTIVITY } from "@/guide/codes/rules";
import { defineActivity } from "../../activity/defineActivity";
import { banner } from "../../art/recipes/banner";
import { defineContent, rowsBy } from "../../build/defineContent";
import { accountGift } from "../../platform/accountGift";
import { gold, points, prize, whetstones } from "./prizes";

const TEN_YEARS = { firstDay: 1, days: 3650 };

/**
 * Packs the name and the code into p8 as JSON, while the title repeats the name.
 */
const code = (desc: string, value: string, rewards: string) => ({
  title: desc,
  p8: JSON.stringify({ desc, value }),
  rewards,
});

/**
 * The last entry does not go through code: its p8 is a bare key, not JSON, so a reader of p8 must
 * tell the two apart before parsing. Its rewards come from accountGift, which keeps them the same
 * as that gift's.
 */
const codes = defineActivity(
  { id: GIFT_CODE_ACTIVITY, type: GIFT_CODE_ACTIVITY, describe: "礼包码", schedule: TEN_YEARS },
  [
    code("初入仙途礼包", "XIANTU666", prize(points(66), gold(6666))),
    code("百炼成钢礼包", "BAILIAN888", prize(whetstones(18), gold(8888))),
    code("云岫同行礼包", "YUNXIU520", prize(points(20), gold(5200))),
    code("斩妖除魔礼包", "ZHANYAO777", prize(whetstones(7), gold(7777))),
    code("长歌一曲礼包", "CHANGGE999", prize(points(9), gold(9999))),
    { title: "公众号礼包", p8: ACCOUNT_CODE_KEY, rewards: accountGift.rewards },
  ],
);

export default defineContent({
  tables: { funnytemp: rowsBy("id", [codes]) },
  sheets: {
    welfare: { frames: { code_banner: banner("仙缘密令", "present", "pink", { subtitle: "凭礼包码兑换好礼" }) } },
  },
  texts: {
    code_tab: "礼包码",
    code_prompt: "输入礼包码",
    code_redeem: "兑换",
    code_listed: "公开礼包",
    code_none_left: "公开礼包已全部兑换",
    code_unknown: "礼包码无效",
    code_used: "该礼包码已兑换过",
    fairywelfare12: "请输入礼包码",
    email8: "领取",
  },
});
