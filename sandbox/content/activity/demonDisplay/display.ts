/*
 * Supplies what the demon display needs besides pictures and goods: its two buttons, a guide
 * entry, the schedule and waiting time in the config, the link names and the texts. Both buttons
 * open at the chapter the editions set, and the length of the edition list goes into the schedule.
 */
import { DemonPage } from "@/activity/demonDisplay/protocol";
import { DEMON_JUMP } from "@/activity/demonDisplay/rules";
import { GuideId } from "@/core/guide/GuideId";
import { defineContent } from "../../build/defineContent";
import { guideList } from "../../guide/guideList";
import { barButtons } from "../../mainui/barButtons";
import { mailTexts } from "../../social/mail/mailTexts";
import { calendar } from "../calendar";
import { EDITIONS, OPENS_AT } from "./editions";

/** Seconds online before it opens. */
const WAIT = 60;
/** By this chapter the demons have been on display at least once, and no other guide wants it. */
const LESSON_AT = 40;
const { firstDay, days, every } = calendar.demonDisplay;

/**
 * Unlike the trial's button, this one is not marked isTemp.
 */
const leftButton = barButtons("left", {
  DEMON_DISPLAY: { art: ["covered-jar", "万妖录", "violet"], index: 30, chapter: OPENS_AT },
});
const topButton = barButtons("top", {
  demon_trial: { art: ["gong", "试炼", "orange"], index: 118, isTemp: 1, chapter: OPENS_AT },
});

/**
 * The one source of page names: they serve as the dd_page_ texts and, behind a prefix, as the
 * names of the links, so a renamed page changes in both.
 */
const PAGES: Readonly<Record<DemonPage, string>> = {
  [DemonPage.Tasks]: "日课",
  [DemonPage.Trial]: "试炼",
  [DemonPage.Camp]: "讨妖",
  [DemonPage.Shop]: "妖市",
  [DemonPage.Charge]: "充值",
  [DemonPage.Pass]: "战令",
  [DemonPage.Feedback]: "回馈",
  [DemonPage.Draw]: "收妖",
  [DemonPage.Packs]: "礼包",
  [DemonPage.SixthFeedback]: "悟道",
  [DemonPage.Monkeys]: "灵猴",
  [DemonPage.Magic]: "神通",
};
const pageNames = Object.entries(PAGES);

/**
 * DEMON_DISPLAY_DAYS joins four numbers whose order matters: first day, days, every, and the count
 * of editions, now 6. Output keys are DEMON_JUMP plus the page, the same sums that foundOn writes
 * into goods. Tales are numbered by place in the full list, and an edition without one yields no
 * text, so dd_tale_1 to dd_tale_5 exist.
 */
export default defineContent(leftButton, topButton, {
  tables: { chapter_guide: guideList({ [LESSON_AT]: { gid: GuideId.DemonCamp } }) },
  config: { DEMON_DISPLAY_DAYS: [firstDay, days, every, EDITIONS.length].join(), DEMON_GOD_BORAN_PARAMS: WAIT },
  json: { output: Object.fromEntries(pageNames.map(([page, name]) => [DEMON_JUMP + Number(page), `万妖录·${name}`])) },
  texts: {
    ...Object.fromEntries(pageNames.map(([page, name]) => [`dd_page_${page}`, name])),
    ...Object.fromEntries(EDITIONS.flatMap(({ tale }, index) => (tale ? [[`dd_tale_${index + 1}`, tale]] : []))),
    ...mailTexts({ demon_over: ["万妖录奖励补发", "本期万妖录已经合卷，道友尚未领取的奖励随信奉上。"] }),
    dd_wait: "妖灵尚在集结，请稍候片刻",
    dd_sixth_title: "花果山",
    dd_hub_prize: "收妖可得",
    dd_task_track: "完成日课奖励",
    dd_trial_talk: "过我八重试炼者，<br>方有资格与众妖论道。",
    dd_charged: "本期已充值<font color=#f5c65a>{}</font>元",
    dd_charge_goal: "累计充值{}元",
    dd_pass: "激活收妖战令",
    dd_pass_gains: "日日收妖，共可获得以下奖励",
    dd_defence: "守关",
    dd_defence_awards: "奖励",
    dd_defence_chapter: "第{}重",
    dd_defence_award: "守住第{}重",
    dd_defence_hint: "守住一重的全部关隘，即可得到下列奖励",
    dd_defence_tasks: "守关任务",
    dd_defence_tasks_done: "守关任务已全部完成",
    achiFeed: "<font color={}>{}/{}</font>",
    themeweek24: "达成目标后方可购买",
  },
});
