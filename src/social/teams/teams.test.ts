/*
 * Pushes team records and results into a started app and checks what `App.team.myTeam` keeps, how
 * often the opener runs and which tips appear.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import teamFeature from "./feature";
import { type TeamMember, TeamPush } from "./protocol";
import { teamOpeners } from "./teamSlots";

const GUILD = 30;
const member = (uid: number, familyid: number, iscap = false): TeamMember => ({
  uid,
  familyid,
  iscap,
  name: `m${uid}`,
  sex: 1,
  head: 0,
  hfrm: 0,
  svip: 0,
  cap: 1,
});

it("keeps the player's team, opens it once, and words the results", async () => {
  const app = await startTestApp(teamFeature);
  const opened: number[] = [];
  teamOpeners.register(2, () => void opened.push(2));
  const { myTeam } = App.team;
  App.playerVo.uid = 1;

  const team = { tid: "t1", type: 2, ps: [member(1, 0, true), member(2, GUILD), member(3, 0)] };
  app.push(TeamPush.own, team);
  app.push(TeamPush.own, team);
  // The second push finds a `tid` already set, so the opener has run once. The guild count is 0
  // because the player has no guild yet.
  expect([opened, myTeam.isCaptain, myTeam.psnum, myTeam.familynum]).toEqual([[2], true, 3, 0]);
  App.playerVo.familyid = GUILD;
  expect(myTeam.familynum).toBe(1);
  // Nobody is marked as captain here, so player 1 keeps the post from the earlier push.
  app.push(TeamPush.own, { ...team, ps: [member(2, 0), member(1, 0)] });
  expect(myTeam.captainId).toBe(1);

  const updates = app.record("MY_TEAM_UPDATE");
  app.push(TeamPush.own, {});
  expect([myTeam.tid, myTeam.captainId, myTeam.isCaptain, updates.length]).toEqual(["", 0, false, 1]);

  // Both ends of the range with a text, the silent result 1, and 17, which lies just past the end.
  const tips = [0, 1, 16, 17].map((result) => {
    app.push(TeamPush.result, { res_state: result });
    return app.shown[0];
  });
  expect(tips).toEqual([Language.getString("code01"), undefined, Language.getString("code17"), undefined]);
});
