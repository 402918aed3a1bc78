import { startTestApp } from "@tests/unit/startTestApp";
import { describe, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { Currency } from "@/core/goods/currencies";
import { PlayerPush } from "@/core/player/protocol";
import { Stage, ticker } from "@/engine";
import { bannerView } from "./BannerBaseView";
import { percentBar } from "./BaseProgressBar";
import { BannerType, bannerKinds, bannerRecordSlot } from "./bannerKinds";
import { lampBar } from "./LightLampProgress";
import { onlineRewardBanner } from "./onlineRewardBanner";
import { exchangeBanner, nextPackBanner } from "./packBanners";
import { sweepOutline } from "./sweepOutline";

const app = await startTestApp();
const stage = new Stage();

it.each([
  [50, 50, 50],
  [150, 100, 100],
  [-5, 0, 0],
])("keeps a value of %d, given before the bar has its width, as %d and fills %d pixels", (value, kept, filled) => {
  const bar = stage.addChild(percentBar({ value, width: 104 }));
  ticker.step();
  expect([bar.value, bar.parts.thumb.width]).toEqual([kept, filled]);
  bar.dispose();
});

it("lights as many lamps as were asked for last", () => {
  const bar = lampBar();
  bar.value = 3;
  bar.value = 1;
  ticker.step(100);
  expect(bar.parts.lamps.slice(0, 3).map((lamp) => lamp.source)).toEqual([
    "main_lamp_3_png",
    "main_lamp_4_png",
    "main_lamp_4_png",
  ]);
});

it.each([
  [0, ""],
  [25, "0,0 0,-10 10,-10 10,0"],
  [55, "0,0 0,-10 10,-10 10,0 10,10 0,10 -3,10"],
  [120, "0,-10 10,-10 10,0 10,10 0,10 -10,10 -10,0 -10,-10"],
])("sweeps %d percent of a square", (percent, corners) => {
  expect(
    sweepOutline(percent, 10)
      .map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`)
      .join(" "),
  ).toBe(corners);
});

describe("banners", () => {
  const pack = (tid: number) => ({ tid, mastype: 1, sontype: 1, buytype: Currency.gold, price: 40 });
  IndulgenceGiftCate.instance.setup({ 1: pack(1), 2: pack(2) });
  const giftList = [
    { id: "1", bigAward: `${Currency.point},10` },
    { id: "2", bigAward: `${Currency.point},20` },
  ];
  const subject = { record: { maintype: 0, giftList }, funnyVo: { type: 9 }, curIndex: 0 };

  it("follows the goods collected for an exchange, and buys on a tap once they suffice", () => {
    const buy = vi.fn();
    bannerKinds.register(
      BannerType.Exchange,
      exchangeBanner(buy, () => false, []),
    );
    bannerRecordSlot.fill(() => ({ maintype: BannerType.Exchange, giftList }));
    const banner = stage.addChild(bannerView({ type: 5 }));
    const { proBar, redImg } = banner.parts;
    const shown = () => [proBar.parts.labelDisplay?.text, redImg.visible];

    app.push(PlayerPush.info, { gold: 30 });
    expect(shown()).toEqual(["30/40", false]);
    app.push(PlayerPush.info, { gold: 45 });
    expect(shown()).toEqual(["45/40", true]);
    banner.dispatchTap();
    expect(buy).toHaveBeenCalledExactlyOnceWith(1);
  });

  it.each([
    [[], 10],
    [[1], 20],
    [[1, 2], 20],
  ])("with the packs %j bought, features the reward of %d", (bought: number[], count) => {
    const { rewards } = nextPackBanner(({ tid }) => bought.includes(tid), []).describe(subject);
    expect(rewards).toEqual([{ tid: Currency.point, count }]);
  });

  it.each([
    [0, 0, "00分50秒后可领", false],
    [50, 0, "可领取", true],
    [50, 1, "已领取", false],
  ])("ten seconds after %d of 60 were counted, and with haveGet %d, says %s", (p1, haveGet, status, claimable) => {
    vi.spyOn(App.clock, "serverSecond", "get").mockReturnValue(1010);
    const tier = { id: 1, rewards: [], neededSeconds: 60, p1, haveGet, receivedAt: 1000 };
    const content = onlineRewardBanner({ events: [], picture: String, tierOf: () => tier, claim() {} }).describe(
      subject,
    );
    expect([content.status, content.action !== undefined]).toEqual([status, claimable]);
  });
});
