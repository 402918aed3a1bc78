/*
 * Tests what happens when a player answers a call in the chat: joining a camp or the palace,
 * entering on the server's answer, and replying to a proposal. The campaign, scene and interface
 * are fakes that record maps and pop-ups, while the conditions feature is the real one. The fakes
 * are shared by the tests, and changes to campaign and guide last beyond the test that makes them.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import conditionsFeature from "@/core/conditions/feature";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { serverClock } from "@/core/time/ServerClock";
import { CampType } from "@/pve/campaign/camps";
import { ChatVO } from "./ChatVO";
import {
  __enterMonsterGodHanlder,
  __enterPalaceHandler,
  enterStatus,
  gotoMonsterCam,
  gotoPalaceBoss,
} from "./campLinks";
import { openCpPropose } from "./openCpPropose";

const CAMP = { tid: 1, type: CampType.Monster, mapid: 501, name: "魔窟" };

const entered: number[] = [];
const popups: unknown[] = [];
const guide = { hasGuide: false };
const enterMapOpenUI = vi.fn();
const campaign = {
  getMonsterTemp: () => [CAMP],
  getUnrealMonsterCamps: () => [],
  // Gives the same camp for whatever type is asked, so the palace and the monster god also lead to
  // map 501.
  getCampsByType: () => [CAMP],
  getMGodCurrRound: () => 0,
  getPalaceIsOpen: vi.fn(() => false),
  enterTimeDict: { ymjt: {} as Record<number, number> },
  monsterGodInfo: { nhp: 100 },
};
const app = await startTestApp(
  conditionsFeature,
  defineFeature({
    models: () =>
      ({
        campaign,
        guide,
        team: { playId: 0 },
        scene: { isCanSwitc: () => true, enter: (map: number) => entered.push(map) },
        ui: {
          close: vi.fn(),
          closeAll: vi.fn(),
          enterMapOpenUI,
          showPopupByName: (...args: unknown[]) => popups.push(args),
        },
      }) as never,
  }),
);

beforeEach(() => {
  entered.length = app.shown.length = 0;
});

it("joins the caller in a monster camp, unless the player has just been there", () => {
  const call = ChatVO.of({ uid: 7, item: { sid: CAMP.mapid } });
  // With the clock held at second 1000 and entry allowed from 1030, the tip has to name 30
  // seconds.
  vi.spyOn(serverClock, "serverSecond", "get").mockReturnValue(1000);
  campaign.enterTimeDict.ymjt = { [CAMP.mapid]: 1030 };
  gotoMonsterCam(call);
  expect([entered, app.shown]).toEqual([[], ["30秒后可再次进入"]]);
  campaign.enterTimeDict.ymjt = {};
  // No camp has map 9, so this call must leave no trace; the single entry expected below comes
  // from the next one.
  gotoMonsterCam(ChatVO.of({ item: { sid: 9 } }));
  gotoMonsterCam(call);
  expect(entered).toEqual([CAMP.mapid]);
});

it("joins the caller in the palace only while it is open", () => {
  App.playerVo.chapter = 99;
  const call = ChatVO.of({ uid: 7, item: {} });
  gotoPalaceBoss(call);
  campaign.getPalaceIsOpen.mockReturnValue(true);
  gotoPalaceBoss(call);
  expect([app.shown, entered]).toEqual([["不在开放时间内"], [CAMP.mapid]]);
});

it("enters a boss's map only on the answer that was waited for", () => {
  const deaths = app.record(GEvent.PALACE_BOSS_DEATH);
  // Nothing waits for this answer yet, so even a success must be ignored.
  __enterPalaceHandler({ t: CampType.PalaceBoss, s: 1 });
  enterStatus.add(CampType.PalaceBoss);
  __enterPalaceHandler({ t: CampType.PalaceBoss, s: 0 });
  expect([entered, deaths.length]).toEqual([[], 1]);
  enterStatus.add(CampType.PalaceBoss).add(CampType.MonsterGod);
  __enterPalaceHandler({ t: CampType.PalaceBoss, s: 1 });
  __enterMonsterGodHanlder();
  // The first call has used up the waiting entry, so this repeat must not enter a third time.
  __enterMonsterGodHanlder();
  expect(entered).toEqual([CAMP.mapid, CAMP.mapid]);
  expect(enterMapOpenUI).toHaveBeenCalledTimes(2);
  // With a guide running the map is still entered, but no page is registered to open after the
  // fight, so the count stays at 2.
  guide.hasGuide = true;
  enterStatus.add(CampType.PalaceBoss);
  __enterPalaceHandler({ t: CampType.PalaceBoss, s: 1 });
  expect(enterMapOpenUI).toHaveBeenCalledTimes(2);
  campaign.monsterGodInfo.nhp = 0;
  enterStatus.add(CampType.MonsterGod);
  __enterMonsterGodHanlder();
  expect(app.shown).toEqual(["本轮挑战已结束"]);
});

it("answers a proposal, but never the player's own", () => {
  App.playerVo.uid = 1;
  openCpPropose(ChatVO.of({ uid: 1, item: { pid: 5 } }));
  expect([app.shown, popups]).toEqual([["不能回应自己的征缘"], []]);
  openCpPropose(ChatVO.of({ uid: 2, name: "乙", item: { pid: 5, gift: 3 } }));
  // A pop-up is recorded as its whole argument list, and toMatchObject lets the options carry
  // further fields.
  expect(popups).toMatchObject([["CpProposeFrame", [{ postId: 5, gift: 3, nickname: "乙", head: 1 }], "ChatFrame"]]);
});
