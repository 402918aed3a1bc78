/*
 * Drives the player feature from outside: it feeds server pushes to a test app and checks the
 * events, records, tips and requests that result. One app is started for the whole suite. The last
 * cases call the role name check directly.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { ComConst } from "@/core/utils/ComConst";
import { chargeGateSlot } from "./charging";
import { PlayerMsgProxy } from "./PlayerMsgProxy";
import { PlayerPush, PlayerRequest } from "./protocol";
import { NameFault, roleNameFault } from "./roleName";

const app = await startTestApp();

it("announces the record's first arrival, and afterwards each kind of change once", () => {
  const events = app.record(GEvent.INIT_PLAYER_INFO, GEvent.LEVEL_CHANGE, GEvent.POINT_CHANGE, GEvent.NAME_CHANGE);
  app.push(PlayerPush.info, { name: "Ann", grade: 3, sex: 0, gunfu: 1 });
  // Field events follow the order of registration, name before grade, and splice empties the log
  // for the second push.
  expect(events.splice(0).flat()).toEqual(["INIT_PLAYER_INFO", "NAME_CHANGE", "LEVEL_CHANGE"]);

  app.push(PlayerPush.info, { name: "", grade: 3, gold: 5, point: 6 });
  expect(events.flat()).toEqual(["POINT_CHANGE"]);
  // The empty name is stored though unannounced, the stored sex 0 reads as 1, and the flag
  // survives a push without gunfu.
  expect([App.playerVo.name, App.playerVo.sex, App.playerVo.gold, ComConst.IS_GUNFU]).toEqual(["", 1, 5, true]);
});

it("starts the game once, however often the initial data comes", () => {
  const events = app.record(GEvent.SEND_OVER);
  app.push(PlayerPush.sendOver, undefined);
  app.push(PlayerPush.sendOver, undefined);
  expect(events).toHaveLength(1);
});

it("replaces the attributes in place and announces the power only when it changes", () => {
  // Taken before the pushes, so the match below also proves that the same object is refilled.
  const { playerAttrsInfo } = App.player;
  const events = app.record(GEvent.TOTAL_FIGHT_CHANGE);
  app.push(PlayerPush.attributes, { attrs: { atk: 5, hp: 9 }, totalCap: 70 });
  app.push(PlayerPush.attributes, { attrs: { atk: 7 }, totalCap: 70 });
  expect(playerAttrsInfo).toMatchObject({ atk: 7, hp: 0 });
  expect(events).toEqual([["TOTAL_FIGHT_CHANGE", 70, 0]]);
});

it("fills descriptions from the growth counters", () => {
  app.push(PlayerPush.growthRecord, { 4: 25, "4_153_2": 3 });
  const { player } = App;
  // The counter 25 is cut to the cap of 10, and tokens match in either case.
  expect(player.getGrowthRecordByTemp({ desc: "{P1}/{p2}{N}", calctype: 4, calcmax: 10 })).toBe("10/10\n");
  // The item's own counter "4_153_2" wins over the 25 of the whole type.
  expect(player.getGrowthRecordByContent("{p1:4} of {p2:10}", 153, 2)).toBe("3 of 10");
  // Without a p2 token there is no cap, and a text without tokens yields 0.
  expect([player.getGrowthValByContent("P1:4"), player.getGrowthValByContent("none")]).toEqual([25, 0]);
});

it("places a charge order only when the platform and the anti-addiction check allow it", () => {
  const gate = { open: false };
  // Vouchers are open here, yet the first order still ends in the closed tip, as no ticket matches
  // it.
  chargeGateSlot.fill({ vouchersOpen: () => true, isOpen: () => gate.open, allows: (fee) => fee <= 600 });
  PlayerMsgProxy.sendCreatChargeWithTicket({ total_fee: 600 });
  gate.open = true;
  // Above the limit of 600, so it is dropped without a tip from this gate.
  PlayerMsgProxy.sendCreatChargeWithTicket({ total_fee: 3000 });
  PlayerMsgProxy.sendCreatChargeWithTicket({ total_fee: 100 });
  expect(app.shown).toEqual(["充值暂未开放"]);
  expect(app.requests).toEqual([[PlayerRequest.charge, null, null, null, { total_fee: 100 }]]);
});

// Length is not a plain character count: two Chinese characters pass, but one with a Latin letter
// is too short.
it.each([
  ["", NameFault.Empty],
  ["a b", NameFault.BadCharacter],
  ["云a", NameFault.TooShort],
  ["云游", undefined],
  ["云游四海剑仙", undefined],
  ["云游四海剑仙_", NameFault.TooLong],
])("judges the name '%s'", (name, fault) => {
  expect(roleNameFault(name)).toBe(fault);
});
