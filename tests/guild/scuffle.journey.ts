/*
 * Takes two clients through a whole scuffle, from founding their guilds to the results and the
 * ranking. Both must enter the same arena, so the server clock is moved first and they follow one
 * after the other. During the fight the journey compares the server's fighters with what the
 * clients send and show, then moves the clock again to end it. The helpers wait for named windows,
 * because entering and ending take a varying time.
 */
import { fields } from "@sandbox/server/battle/battleground/Battleground";
import { createGuild, guildOf } from "@sandbox/server/guild/guilds";
import { settle } from "@sandbox/server/guild/membership";
import { scufflerOf } from "@sandbox/server/guild/scuffle/scufflers";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { UnitType } from "@/battle/records/UnitType";
import { UIConst } from "@/core/ui/UIConst";
import { SCUFFLE_MAP } from "@/guild/scuffle/arena";
import { WarTab } from "@/pvp/skyPalace/palace";
import { MapRequest } from "@/world/map/protocol";

const PAGE = "FamilyScuffleView";

async function prepare(game: Game, name: string): Promise<void> {
  await game.login(name);
  await game.gm("unlock");
  await game.advance(3000);
  // The guild takes its name from the player, so ann founds ann盟 and the two guilds never share a
  // name.
  await game.onServer((player) => settle(createGuild(player.world, `${player.name}盟`, player), player));
}

async function enter(game: Game): Promise<void> {
  await game.openFrame(UIConst.LINGXIAO_WAR, WarTab.Scuffle);
  await game.tap(`${PAGE} > enterBtn`);
  await game.until("MapFSTopView", 20_000);
}

async function closeResult(game: Game, frame: string): Promise<void> {
  await game.until(`${frame} > closeBtn`, 20_000);
  await game.tap(`${frame} > closeBtn`);
  // Returning to the page marks the way out of the arena as complete.
  await game.until(PAGE, 20_000);
}

journey(
  "two players fight for two guilds in the scuffle, and one of them comes back to it",
  async ({ game, newGame }) => {
    const bob = await newGame();
    await prepare(game, "ann");
    await prepare(bob, "bob");
    // The command counts in hours, so this moves the world ten hours on, to a time when the arena
    // can be entered.
    await game.gm("clock 10");
    await enter(game);
    await enter(bob);
    await game.advance(15_000);
    // A player who is not in the arena gets side 0 and score 0. Two missing players would have
    // equal sides and fail the check below.
    const fighterOf = (each: Game) =>
      each.onServer(({ world, id }) => fields.get(world, SCUFFLE_MAP)?.fighters[id] ?? { side: 0, score: 0 });
    const [own, other] = [await fighterOf(game), await fighterOf(bob)];
    expect(own.side).not.toBe(other.side);
    expect(own.score).toBeGreaterThan(0);
    // Each attack request holds its records in third place, and every record has its own list of
    // hits. Both levels are flattened into one list.
    const hits = (await game.requests(MapRequest.attack)).flatMap(([, , records]) => records.flatMap(({ l }) => l));
    const onBosses = hits.filter(({ at, v }) => at === UnitType.Node && v > 0);
    // Every counted hit on a boss must have the value 1. An empty set would fail as well, so at
    // least one such hit is required.
    expect(new Set(onBosses.map(({ v }) => v)), "blows and burns alike").toEqual(new Set([1]));

    const ann = await game.onServer(({ id }) => id);
    // Bob picks ann as his foe. Her client must announce him, yet stay with the boss until she
    // taps his head herself.
    await bob.evaluate(({ DispatcherManager }, id) => DispatcherManager.dispatch("MAP_SELECTED_FOE", { id }), ann);
    await game.until("当前对手", 15_000);
    expect(await game.sees("MapLXWarFoeView"), "goes on with the boss").toBe(false);
    await game.tap("FoeSlot[0] > head");
    await game.until("MapLXWarFoeView");

    await game.tap("MapEmoticonView > emoticonBtn");
    await game.tap("MapEmoticonViewItem[0]");
    for (const each of [game, bob]) await each.until("MapEmoticonPop");

    await game.reload();
    await enter(game);
    await game.advance(3000);
    // Strips everything but digits, so a label holding 1,250 would give 1250. The score may have
    // grown since it was read, hence the comparison with at least the old value.
    const shown = Number((await game.textOf("ownTxt")).replace(/\D/g, ""));
    expect(shown).toBeGreaterThanOrEqual(own.score);

    // Enough for the first place.
    await game.onServer(({ world, id }) => {
      Object.assign(fields.get(world, SCUFFLE_MAP)?.fighters[id] ?? {}, { score: 6000, streak: 2 });
    });
    // This pop-up and the next stay open on purpose until the fight ends, since the checks below
    // ask whether both have gone by themselves.
    await game.tap("statBtn");
    await game.tap("增益2");
    await game.until("MapFSBuffPop");
    // One more hour carries the world past the end of the scuffle.
    await game.gm("clock 1");
    await game.until("FamilyScuffleWinFrame > closeBtn", 20_000);
    expect(await game.sees("MapFSStatPop"), "asks for the figures of a fight that is over").toBe(false);
    await closeResult(game, "FamilyScuffleWinFrame");
    expect(await game.sees("MapFSBuffPop")).toBe(false);
    await closeResult(bob, "FamilyScuffleLoseFrame");
    await game.reload();
    // Read after a reload and from the server, so the result has outlived the arena.
    expect(await game.onServer(scufflerOf)).toMatchObject({ cjc: 1, joined: true });
    await game.openFrame(UIConst.LINGXIAO_WAR, WarTab.Scuffle);
    await game.tap(`${PAGE} > rankBtn`);
    const guild = await game.onServer((player) => guildOf(player)?.name ?? "");
    await game.until(guild, 10_000);
  },
);
