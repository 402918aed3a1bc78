/*
 * Keeps one announcement per world, sends it to a player who asks, and lets a GM command replace
 * it and show it to the world at once.
 */
import { arg, defineServerFeature, gmCommand, on, worldRecord } from "@sandbox/server/runtime";
import { CommonPush, CommonRequest } from "@/core/common/protocol";

const bulletin = worldRecord("bulletin", () => ({
  t: "仙门初开",
  c: [
    "各位道友：",
    "云海之上，仙山初现。愿你早证大道。",
    "一、角色会自动历练，击败首领即可前往下一关。",
    "二、每日分享游戏、邀请好友，都有仙玉相赠。",
    "三、设备发热或卡顿时，可在设置中调低画质。",
    "四、离线也有收益，归来时记得领取。",
    "五、遇到问题，可在客服中心联系我们。",
    "适度游戏益脑，沉迷游戏伤身。",
  ].join("\n"),
}));

export default defineServerFeature({
  requests: [on(CommonRequest.bulletin, [], (player) => player.push(CommonPush.bulletin, bulletin.of(player.world)))],
  gm: {
    bulletin: gmCommand("发布公告 <标题> <内容>", [arg.text(), arg.text()], ({ world }, t, c) => {
      // The broadcast alone would leave later requests with the old text, so the record is changed
      // too.
      Object.assign(bulletin.of(world), { t, c });
      world.broadcast(CommonPush.bulletin, { t, c, f: true });
    }),
  },
});
