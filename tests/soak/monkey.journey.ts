/*
 * Runs one journey of random touches for a newcomer and one for a veteran who has run the unlock
 * command and then joined a guild, a band and a marriage. A single `Keeper` serves the whole
 * journey, so what was learnt in one round steers the next. After the last round its memory yields
 * the check on refused buttons, the lists of views and maps, and the reported figures.
 */
import { beMarried } from "@tests/couple/beMarried";
import { expect, type Game, journey } from "@tests/driver";
import { SEED } from "@tests/driver/JourneySandbox";
import { foundGuild } from "@tests/guild/guildSteps";
import { foundBand } from "@tests/warband/bandSteps";
import { Keeper } from "./monkey/Keeper";
import { expectSameAsServer } from "./sameAsServer";
import { report, size } from "./soak";

/** Each round ends with the comparison, and so with a reload. */
const { rounds, actions, listsViews } = size({
  ci: { rounds: 1, actions: 120, listsViews: false },
  soak: { rounds: 5, actions: 4000, listsViews: true },
});
/** The game is left open between rounds, so that furnaces finish and a midnight passes. */
const BREAK_MS = 5 * 3_600_000;

const EVERYTHING_ON = { hangup: true, stories: true, guides: true, popups: true };
const LOGINS = {
  newcomer: (game: Game) => game.login("ann", { ...EVERYTHING_ON, handover: { newbie: 0 } }),
  async veteran(game: Game) {
    await game.login("veteran", { ...EVERYTHING_ON, seed: (player) => player.runGmCommand("unlock") });
    // Many modes are for those who share something.
    for (const join of [foundGuild, foundBand, beMarried]) await join(game);
  },
};

for (const [player, login] of Object.entries(LOGINS)) {
  journey(`random touches do the ${player} no harm`, async ({ game, sandbox }) => {
    const keeper = await Keeper.of(game, sandbox);
    await login(game);
    for (let round = 0; round < rounds; round++) {
      await journey.step(`round ${round + 1}`, async () => {
        // Breaks fall only between rounds: five rounds make four, 20 hours in all, and the single
        // round of `ci` has none.
        if (round > 0) await game.skip(BREAK_MS);
        // Gives each round its own seed: a `SEED` of 7 plays 7000, 7001 and so on, clear of those
        // of 8 while there are at most 1000 rounds.
        await keeper.play(SEED * 1000 + round, actions);
        await expectSameAsServer(game);
      });
    }
    expect.soft(keeper.hopelessButtons, "buttons that the server always refuses").toEqual([]);

    // Read only after the rounds, because `play` puts a new object in `keeper.memory`; one taken
    // before the loop would still be empty.
    const { memory } = keeper;
    const { views, maps, chapter } = await game.peek(({ App, mapTypes }) => ({
      views: App.ui.registeredIds,
      maps: mapTypes(),
      chapter: App.playerVo.chapter,
    }));
    // Goes through the registered ids, since the memory also holds names of views that are not
    // among them.
    const reached = views.filter((id) => memory.views[id]);
    const missed = views.filter((id) => !memory.views[id]);
    const unseenMaps = maps.filter((type) => !memory.maps[type]);
    if (listsViews) {
      console.log(`The ${player} reached: ${reached.join(" ")}\nAnd never: ${missed.join(" ")}`);
      console.log(`Nor maps of the types ${unseenMaps.join(" ")}`);
    }
    const figure = (name: string, value: number, unit = "") => ({ name: `Monkey, ${player}: ${name}`, value, unit });
    report(
      figure("actions", memory.actions),
      figure("controls seen", Object.keys(memory.wear).length),
      figure("frames and pop-ups reached", reached.length, `of ${views.length}`),
      figure("types of maps entered", maps.length - unseenMaps.length, `of ${maps.length}`),
      figure("chapter at the end", chapter),
      { ...figure("errors", new Set(sandbox.problems.unexpected()).size), limit: 0 },
    );
  });
}
