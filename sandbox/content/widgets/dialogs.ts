/*
 * Supplies the standard dialog and connection texts, some under numeric keys, and the two pictures
 * of the loading sign: a still emblem and a ring piece of the same size.
 */
import { halo, horizontal, metal } from "@sandbox/content/art/gradients";
import { emblem } from "@sandbox/content/art/icon";
import { picture } from "@sandbox/content/art/picture";
import { circle, path } from "@sandbox/content/art/svg";
import { defineContent } from "@sandbox/content/build/defineContent";

const loadingEmblem = picture(96, 96, () => [
  circle(48, 48, 48, { fill: halo(0x000000) }),
  emblem("yin-yang", 48, 48, 52),
]);

/**
 * The arc runs from (48, 7) to (48, 89), the right half of a circle of radius 41 round the
 * picture's centre, so it stays concentric with the emblem if rotated about that point. The bead
 * sits on its upper end.
 */
const loadingRing = picture(96, 96, () => [
  path("M48 7a41 41 0 0 1 0 82", { fill: "none", stroke: horizontal(0xfff0b8, 0x8a6420), "stroke-width": 4 }),
  circle(48, 7, 5, { fill: metal("gold") }),
]);

export default defineContent({
  texts: {
    5: "提示",
    6: "取消",
    7: "确定",
    alert_dont_ask: "本次登录不再提示",
    ui_not_open: "该功能暂未开放",
    ui_load_failed: "加载失败，请检查网络后重试",
    ui_load_reload: "界面多次加载失败，是否重新进入游戏？",
    link_lost: "与服务器的连接已中断",
    link_reconnecting: "正在重新连接，请稍候……",
    link_ended: "无法重新连接服务器，请重新登录。",
  },
  sheets: { core: { group: "main", frames: { core_loading: loadingEmblem, core_loading_img: loadingRing } } },
});
