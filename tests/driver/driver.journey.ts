/*
 * Tries the driver on itself: what a tap may reach, what the sweep reports, which errors count,
 * how clock, link and restart behave, and how a page is handed on. Functions given to
 * `game.evaluate` work on the page's own objects, so values from the journey go in as an extra
 * argument. The sweep journeys set known faults, some beside sound content, and compare the whole
 * list in order, so a false alarm fails them as surely as a missed fault.
 */
import { push, request } from "@/core/net/messages";
import { LinkPush } from "@/core/net/wire";
import { expect, journey } from ".";
import { Game } from "./Game";
import { Sweep } from "./sweep/Sweep";
import { UsedDevices } from "./UsedDevices";

journey("a tap reaches only what a finger could", async ({ game }) => {
  await game.openEmptyStage();
  await game.evaluate(({ stage, ticker, fixtures: { block, box, text, window } }) => {
    const log = text("", 0, 900).set({ name: "log" });
    // Lies exactly over "late" and is added after it, so the tap on "late" has to wait until the
    // ticker has run the 1000 ms that dispose of it.
    const curtain = block("curtain", 0, 500);
    // The window shows 50 pixels of height: "inside" ends at 40, while "scrolledAway" starts at 60
    // and is wholly cut off.
    stage.addChild(window(50, block("inside", 0, 0), block("scrolledAway", 0, 60)));
    stage.addChild(box("page", block("under", 0, 200), block("lid", 0, 200), block("far", 600, 0), log));
    // The lower row is added first, so `row[0]` tells reading order from child order: it must be
    // the one at 300.
    stage.addChild(box("rows", block("row", 0, 400), block("row", 0, 300), block("late", 0, 500), curtain));
    stage.on("tap", ({ target }) => log.set({ text: `${log.text}${target.name}@${target.y} ` }));
    ticker.after(1000, () => curtain.dispose());
  });

  await game.tap("late");
  await game.tap("rows > row[0]");
  await game.click("inside");
  await expect(game.tap("under")).rejects.toThrow("is covered by page > lid");
  await expect(game.tap("scrolledAway")).rejects.toThrow("is clipped");
  await expect(game.tap("far")).rejects.toThrow("is off the screen");
  await expect(game.tap("row")).rejects.toThrow("is 2 things");
  await expect(game.tap("ghost")).rejects.toThrow("Nothing on the screen");
  // Three entries for eight attempts: a refused tap must not reach the stage at all.
  expect(await game.textOf("log")).toBe("late@500 row@300 inside@0 ");
});

journey("the sweep finds bad labels, and respects clipping and cover", async ({ game }) => {
  await game.openEmptyStage();
  await game.evaluate(({ stage, fixtures: { block, box, text, window } }) => {
    // Each of these comes close to a fault. "scrolled away" shares its place with "below the
    // window" but is clipped, and the backdrop, from 190 down, hides the two texts behind it.
    // "half behind" shows only from 181 to 190, so it shares a mere 2 pixels with "at the rim",
    // which starts at 188.
    const sound = [
      window(50, text("scrolled away", 0, 100), text("half shown", 200, 35)),
      text("below the window", 0, 100),
      text("behind", 0, 200),
      text("behind too", 0, 200),
      text("half behind", 200, 181),
      block("backdrop", 0, 190, 540, 200),
      text("in front", 0, 200),
      text("at the rim", 200, 188),
      box("marquee", text("passing by", 500, 700)),
    ];
    // "second" starts 5 pixels below the top of "first", whose letters are 20 high, and "edge" has
    // only 20 pixels left of a width of 540.
    const faulty = [text("gold: NaN", 0, 500), text("first", 0, 600), text("second", 20, 605), text("edge", 520, 800)];
    stage.addChild(box("", ...sound, ...faulty));
  });

  const sweep = new Sweep(game);
  // "passing by" runs over the right edge as "edge" does, and is spared only because its box is
  // named as floating.
  await sweep.check("page", { floating: ["marquee"] });
  expect(sweep.faults).toEqual([
    'page: "gold: NaN" (TextField) is not filled in',
    'page: "first" (TextField) overlaps "second" (TextField)',
    'page: "edge" (TextField) leaves the screen',
  ]);
});

journey("the sweep finds what a closed screen leaves running", async ({ game }) => {
  // `leaky` is passed on as an argument because the inner function runs in the page, where this
  // closure does not exist.
  const open = (leaky: boolean) => (game: Game) =>
    game.evaluate(({ stage, ticker, Tween, fixtures }, leaky) => {
      const view = stage.addChild(fixtures.block("closeBtn", 0, 0));
      view.on("tap", () => view.dispose());
      const stop = ticker.every(100, () => {});
      // The tidy tween hangs on the view, which is disposed of on closing; the leaky one moves a
      // bare object that no closing touches.
      Tween.get(leaky ? { x: 0 } : view, { loop: true }).to({ x: 5 }, 100);
      if (leaky) stage.on("resize", () => {});
      else view.own(stop);
    }, leaky);

  await game.openEmptyStage();
  const sweep = new Sweep(game);
  await sweep.check("tidy", open(false));
  await sweep.check("leaky", open(true));
  expect(sweep.faults).toEqual(["listeners", "timers", "tweens"].map((kind) => `leaky: each visit leaves 1 ${kind}`));
});

journey("the sweep walks a frame's tabs and pop-ups, and closes them", async ({ game }) => {
  await game.login("ann");
  await game.evaluate(({ App, SampleFrame }) => App.ui.addFrame("SampleFrame", { SampleFrame }));

  const seen: string[] = [];
  const sweep = new Sweep(game, { onView: async (name) => seen.push(name) });
  // The keys make up the dotted names of the views, and the values name the parts that open them.
  const second = { open: "secondTab", popups: { help: "helpBtn" } };
  await sweep.check("sample", { frame: "SampleFrame", tabs: { second } });
  expect(seen).toEqual(["sample", "sample.second", "sample.second.help"]);
  expect(sweep.faults).toEqual([expect.stringMatching(/^sample.second.help: "Costs {} gold".*is not filled in/)]);
  expect(await game.sees("SampleFrame")).toBe(false);
});

journey("the sweep finds red dots that mislead, and buttons that something covers", async ({ game }) => {
  await game.login("ann");
  await game.evaluate(({ App, UntrueFrame }) => App.ui.addFrame("UntrueFrame", { UntrueFrame }));

  // The first page has a button under a veil, a dot whose condition changed without an event, and
  // a lit dot under a dark tab. The second page is empty, though its tab is lit.
  const sweep = new Sweep(game);
  await sweep.check("untrue", { frame: "UntrueFrame", tabs: { second: "tab_1" } });
  expect(sweep.faults).toEqual([
    expect.stringMatching(/^untrue: .* > deadBtn is dead beneath .* > veil$/),
    expect.stringMatching(/^untrue: .* > lateBtn has a stale red dot$/),
    expect.stringMatching(/^untrue: tab "熔炼" is dark, but not .* > lit$/),
    'untrue.second: tab "队列" is lit, but nothing on its page is',
  ]);
});

journey("errors, missing content and bad requests count against a journey", async ({ game, sandbox }) => {
  await game.login("ann");
  await game.evaluate(({ App, Language, resources, ticker }, unknown) => {
    ticker.after(0, () => JSON.parse("thrown in a tick"));
    console.error("logged");
    Language.getString("no_such_text");
    void resources.loadTexture("no_such_png");
    App.socket.sendArgs(unknown);
  }, request(99999));
  // The error thrown by the ticker needs a tick to happen in.
  await game.advance(50);

  const provoked = [/thrown in a/, /logged/, /no_such_text/, /no_such_png/, /unknown request/];
  // The browser tells of errors by a way of its own, which may be the slower one.
  await expect
    .poll(() => sandbox.problems.verdict())
    .toEqual(expect.arrayContaining(provoked.map((it) => expect.stringMatching(it))));
  // The sandbox fixture demands an empty verdict once the journey is over, so each provoked error
  // has to be declared here.
  for (const pattern of provoked) game.expectError(pattern);
});

journey("two players share one clock and outlast a dropped link and a restart", async ({ game, newGame, sandbox }) => {
  const news = push<string>(99999);
  const other = await newGame();
  await game.login("ann");
  await other.login("bob");

  await game.advance(1234);
  // Each player moves the time once, yet both clocks must agree with the server's afterwards.
  await other.skip(3_600_000);
  const serverTime = await game.onServer((player) => player.now);
  for (const player of [game, other]) expect(await player.evaluate(({ ticker }) => ticker.wallTime())).toBe(serverTime);

  await game.dropLink();
  // Has to fall between the drop and the restoring of the link, or `game` would hear it too.
  await sandbox.inWorld((world) => world.broadcast(news, "missed by one"));
  await game.restoreLink();
  await sandbox.restart();
  await sandbox.inWorld((world) => world.broadcast(news, "heard by both"));
  expect(await game.pushes(news)).toEqual(["heard by both"]);
  expect(await other.pushes(news)).toEqual(["missed by one", "heard by both"]);

  await other.reload();
  expect(await other.pushes(LinkPush.welcome)).toHaveLength(1);
});

journey("a page is handed on, wiped and silent, until a journey has it in hand", async ({ newGame, sandbox }) => {
  const stored = (game: Game) => game.peek(() => [localStorage.getItem("note"), sessionStorage.getItem("note")]);
  const first = await newGame();
  await first.openEmptyStage();
  await first.evaluate(() => [localStorage, sessionStorage].map((storage) => storage.setItem("note", "mine")));
  // Shows that the notes were really stored, without which the nulls further down would prove
  // nothing.
  expect(await stored(first)).toEqual(["mine", "mine"]);

  const page = await first.leave();
  if (!page) throw new Error("The page was not handed on");
  // A collection of its own keeps the page out of the worker's, from which another player could be
  // given it.
  await new UsedDevices().keep(page, "");
  const second = await Game.on(page, sandbox);
  const reported: string[] = [];
  page.on("request", (request) => reported.push(request.url()));
  await second.openEmptyStage();
  expect([await stored(second), reported]).toEqual([[null, null], []]);

  // The route matches nothing; reaching for the page is what counts. Such a page is closed on
  // leaving instead of being handed on.
  await second.page.route(/never/, (route) => route.abort());
  expect([await second.leave(), page.isClosed()]).toEqual([undefined, true]);
});
