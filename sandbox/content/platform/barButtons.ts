/*
 * Adds the platform's buttons to the top bar, each with its picture and its table row.
 */
import { defineContent } from "../build/defineContent";
import { barButtons } from "../mainui/barButtons";

/**
 * `art` becomes the picture and the other fields the row, so `qq_share` keeps index 91 and chapter
 * 4.
 */
export default defineContent(
  barButtons("top", {
    qq_share: { art: ["share", "分享", "jade"], index: 91, chapter: 4 },
    videoad: { art: ["clapperboard", "视频", "red"], index: 92, chapter: 6 },
    subscribe: { art: ["bronze-bell", "订阅", "orange"], index: 93 },
    color_sign: { art: ["bookmark", "彩签", "violet"], index: 94 },
    indulge: { art: ["id-card", "实名", "blue"], index: 95, chapter: 3 },
  }),
);
