import { readdirSync } from "node:fs";
import type { GameServer } from "@sandbox/server/runtime/GameServer";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { SEED } from "@tests/driver/JourneySandbox";
import { expect, it } from "vitest";
import { FunnyRequest } from "@/activity/model/protocol";
import { SkillRequest } from "@/battle/skills/protocol";
import { CommonRequest } from "@/core/common/protocol";
import { GoodsRequest } from "@/core/goods/protocol";
import { PlayerRequest } from "@/core/player/protocol";
import { WallRequest } from "@/couple/wall/protocol";
import { LegendRequest } from "@/cultivation/legendWeapon/protocol";
import { YaoChiRequest } from "@/fairy/escort/protocol";
import { WanderingRequest } from "@/fairy/wandering/protocol";
import { GuildRequest } from "@/guild/model/protocol";
import { ForgingRequest } from "@/items/forging/protocol";
import { SeenDotsRequest } from "@/mainui/seenDots/protocol";
import { ChallengeCampRequest } from "@/pve/challenges/protocol";
import { RaidRequest } from "@/pve/offline/protocol";
import { CrossArenaRequest } from "@/pvp/crossArena/protocol";
import { FriendRequest } from "@/social/friends/protocol";
import { TeamRequest } from "@/social/teams/protocol";
import { BandRequest } from "@/warband/model/protocol";
import { HangupRequest } from "@/world/drops/protocol";
import { MapRequest } from "@/world/map/protocol";
import { badRequestsFrom } from "./messages/badRequests";
import { POLLUTANT } from "./messages/places";
import { sampleRequests, stockUp } from "./messages/sampleRequests";
import { report, size } from "./soak";

/** The spoilt requests that are proper ones all the same, each with the reason. */
const PROPER: Record<number, RegExp> = {
  // Marks that only the client gives a meaning.
  [CommonRequest.newbieProgress]: /^huge/,
  [CommonRequest.dayRedPointClick]: /^huge/,
  [SeenDotsRequest.note]: /^classKey at 0$|at 1\.causes\.|^huge at 1\.second$/,
  [FunnyRequest.clickFlag]: /^huge/,
  [FunnyRequest.exchangeSeen]: /^huge/,
  // The server grants as many kills as the time allows.
  [HangupRequest.drops]: /^huge/,
  // The most that the player would pay.
  [RaidRequest.sweep]: /^huge/,
  [YaoChiRequest.act]: /^huge at 1$/,
  [WanderingRequest.act]: /^huge at 1$/,
  [ChallengeCampRequest.wipe]: /^huge at 1$/,
  // Most tiers read neither of the optional values, and the recipe tells the bag. A relic's act without its operation
  // is the claim of a tier.
  [FunnyRequest.reward]: /^missing at [01]$|^(huge|missing|number) at 4/,
  [GoodsRequest.composeWorn]: /^huge at 1$/,
  // Letters and underscores make a name, or a line.
  [FriendRequest.chat]: /^(proto|classKey) at 3$/,
  [PlayerRequest.rename]: /^(proto|classKey) at 1$/,
  [GuildRequest.operate]: /^(proto|classKey) at 3$/,
  [BandRequest.operate]: /^(proto|classKey) at 3$/,
  [WallRequest.post]: /^(proto|classKey) at 2$/,
  // So they do for a weapon. A one-key feeding works out for itself what it takes.
  [LegendRequest.weapon]: /^(proto|classKey) at 3$|^huge at 3\.0$/,
  [SkillRequest.takeBigPills]: /^huge at 1$/,
  // Only some operations read the value.
  [CrossArenaRequest.act]: /^huge at 1$/,
  [SkillRequest.raise]: /^huge at 2$/,
  // Without a part it strengthens all of them, and without the flag as far as it can.
  [ForgingRequest.strengthenAll]: /^missing/,
  // The modes that teams play say which maps there are.
  [TeamRequest.monster]: /^huge at 1$/,
  [TeamRequest.crossServer]: /^huge at 1$/,
  // Coordinates and unit ids have a sign, damage has fractions, and a record's key is any text or number.
  [MapRequest.move]: /^negative at .*[xy]$/,
  [MapRequest.attack]: /^negative at 2\.|^fractional at .*\.(v|wg|cg)$|\.k$|^number at .*\.c$/,
};

function stored({ database }: GameServer): string {
  // Reading a record for the first time stores it, empty.
  const tables = ["accounts", "alarms", "records WHERE json NOT IN ('{}', '[]')"];
  return JSON.stringify(tables.map((table) => database.rows(`SELECT * FROM ${table}`)));
}

/** Each has a test of its own, so that none outgrows its time. */
const FOLDERS = readdirSync(new URL("../../sandbox/server", import.meta.url)).filter((name) => name !== "runtime");
const PLAYERS = size({ ci: ["veteran"], soak: ["veteran", "newcomer"] });

it.each(PLAYERS.flatMap((openId) => FOLDERS.map((folder) => ({ openId, folder }))))(
  "refuses bad arguments of every request in $folder from the $openId, and stores nothing",
  async ({ openId, folder }) => {
    const test = await startTestServer();
    const first = test.login(openId);
    if (openId === "veteran") first.onServer(stockUp);
    const client = test.login(openId);
    const faults: string[] = [];
    const count = { handlers: 0, granted: 0, cases: 0 };

    const samples = sampleRequests(test.server, client, size({ ci: 30, soak: 2000 }), SEED, `${folder}/`);
    for (const { name, id, args, isGranted } of samples) {
      const before = stored(test.server);
      const badRequests = badRequestsFrom(args).filter(({ fault }) => !PROPER[id]?.test(fault));
      for (const bad of badRequests) {
        if (client.attempt(id, ...bad.args)) continue;
        if (!bad.isWellFormed) faults.push(`${name} accepts: ${bad.fault}`);
        else if (stored(test.server) !== before) faults.push(`${name} stores: ${bad.fault}`);
      }
      if (stored(test.server) !== before) faults.push(`${name} has changed what is stored`);

      // A fault in a handler throws, so these must at least not break it.
      for (const bad of badRequestsFrom(args)) if (PROPER[id]?.test(bad.fault)) client.attempt(id, ...bad.args);
      client.attempt(id, ...args);
      count.handlers++;
      count.granted += Number(isGranted);
      count.cases += badRequests.length;
    }

    expect(faults).toEqual([]);
    expect(POLLUTANT in {}).toBe(false);
    expect(test.login(openId).closeCode).toBeUndefined();
    report(
      { name: `${openId}, ${folder}: handlers`, value: count.handlers, unit: "" },
      { name: `${openId}, ${folder}: handlers that granted the unspoilt request`, value: count.granted, unit: "" },
      { name: `${openId}, ${folder}: bad requests`, value: count.cases, unit: "" },
    );
  },
  size({ ci: 120_000, soak: 0 }),
);
