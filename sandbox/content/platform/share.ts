/*
 * Supplies sharing and inviting: the daily share, the invitation tasks and the rebate on friends'
 * purchases. A short list of goals is expanded into task rows with ids, rewards and descriptions,
 * and the rows go into a table keyed by id. The rewards are also declared as references, so that
 * the goods named inside their texts can be found.
 */
import type { ShareTaskTemp } from "@/core/config/rows";
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { ShareTaskType } from "@/platform/share/protocol";
import { ACTIVITY_PRIZE } from "@/platform/share/rules";
import { redEnvelope } from "../art/keepsakes";
import { banner } from "../art/recipes/banner";
import { pageTitle } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { defineContent, rowsBy } from "../build/defineContent";
import { toGoods } from "../build/references";
import { defineFunctions } from "../core/defineFunctions";
import { defineHowTo } from "../widgets/defineHowTo";
import { prize } from "./prize";

const { FriendLevel, FriendChapter } = ShareTaskType;

/**
 * The order matters, because a task's id is its position plus one. Inserting or removing a goal in
 * the middle renumbers all that follow, so new goals belong at the end if ids are to stay the
 * same.
 */
const GOALS: [type: number, friends: number, threshold: number, points: number][] = [
  [FriendLevel, 1, 1, 30],
  [FriendLevel, 3, 10, 80],
  [FriendLevel, 5, 30, 150],
  [FriendLevel, 10, 50, 300],
  [FriendChapter, 1, 10, 50],
  [FriendChapter, 3, 20, 120],
  [FriendChapter, 5, 50, 250],
  [FriendChapter, 10, 80, 500],
];

/**
 * The number of friends becomes `value` and the level or chapter they must reach becomes `p1`. The
 * second goal gives task 2: three friends at level 10 for 80 points and 8000 gold.
 */
const tasks = GOALS.map(([type, value, p1, points], index): ShareTaskTemp => {
  const goal = type === FriendLevel ? `达到${p1}级` : `到达第${p1}关`;
  // A threshold of 1 is left out of the description, since every friend meets it on joining. The
  // first task therefore just asks for one friend, while the second also names level 10.
  return { tid: index + 1, type, value, p1, reward: prize(points), desc: `邀请${value}位好友${p1 > 1 ? goal : ""}` };
});

const howTo = defineHowTo("rebate", "红包从何而来", "red", [
  ["envelope", "邀请好友", "把链接发给好友，对方经链接创建角色。"],
  ["two-coins", "好友充值", "好友每次充值，都会为你存下仙玉。"],
  ["present", "拆开红包", "存下的仙玉随时可领，不会过期。"],
]);

/**
 * `share_friend_tasks`, `share_other_tasks` and `share_rebate` each name both a banner and a text;
 * they do not clash because frames and texts are separate tables. `reward` is a plain goods text,
 * so `references` has to parse it to tell which goods a task row uses.
 */
export default defineContent(howTo, {
  tables: {
    ...defineFunctions([{ id: PlatformSwitch.Share, name: "分享" }]).tables,
    sharetasktemp: rowsBy("tid", tasks),
    previewtemp: { [PlatformAwardPre.dailyShare]: prize(20), [ACTIVITY_PRIZE]: prize(60) },
  },
  references: { sharetasktemp: ({ reward }) => toGoods(reward) },
  sheets: {
    qqshare: {
      group: "QQShareFrame",
      frames: {
        qqshare_title: pageTitle("每日分享"),
        qqshare_banner: banner("分享有礼", "envelope", "jade", { subtitle: "每日三次，次次有赏" }),
        qqshare_friends: medallion("three-friends", "", { size: 80, tone: "orange" }),
      },
    },
    sharetask: {
      group: "ShareTaskFrame",
      frames: {
        share_friend_tasks: banner("呼朋唤友", "three-friends", "orange", { subtitle: "好友经你的链接创角即算邀请" }),
        share_other_tasks: banner("结伴同修", "yin-yang", "blue", { subtitle: "好友闯关，你也有赏" }),
        share_rebate: banner("好友红包", redEnvelope, "red", { subtitle: "好友充值，返你仙玉" }),
      },
    },
  },
  texts: {
    share_tab: "分享",
    share_now: "立即分享",
    share_times: "今日分享{}次",
    share_sent: "分享链接已生成，快发给好友吧",
    share_failed: "分享未完成",
    share_tasks: "邀请奖励",
    share_invite: "邀请好友",
    share_invite_desc: "好友经你的链接创角、闯关，你都另有奖励可领。",
    share_friend_tasks: "邀请",
    share_other_tasks: "同修",
    share_activity: "好友每登录一日，活跃+1（已领{}次）",
    share_rebate: "红包",
    share_rebate_desc: "好友每充值1元返{}仙玉，累计已返{}",
  },
});
