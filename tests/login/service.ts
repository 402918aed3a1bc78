import type { Game } from "@tests/driver";

export type PathWord = "recent" | "list" | "uid" | "name";

export const serviceUrl = (word: PathWord) => new RegExp(`/login/${word}\\?`);

/** The queries of the requests with this path word from now on. The list grows as they are sent. */
export function watchRequests(game: Game, word: PathWord): Record<string, string>[] {
  const queries: Record<string, string>[] = [];
  game.page.on("request", (request) => {
    if (serviceUrl(word).test(request.url())) queries.push(Object.fromEntries(new URL(request.url()).searchParams));
  });
  return queries;
}

/** Answers the next such request in the service's place. */
export async function answerOnce(game: Game, word: PathWord, body: unknown): Promise<void> {
  const text = typeof body === "string" ? body : JSON.stringify(body);
  let isAnswered = false;
  // It stays when it has answered, as the browser reports no requests while it takes its last route away.
  await game.page.route(serviceUrl(word), (route) => {
    if (isAnswered) return route.fallback();
    isAnswered = true;
    return route.fulfill({ body: text });
  });
}

/** Plays on until the login part has made way for the main part, and gives the role that is in the game. */
export async function arriveInGame(game: Game) {
  await game.until(async () => !(await game.sees("SmallLoading")));
  return game.evaluate(({ App }) => ({ name: App.playerVo.name, server: App.handover.serverData?.id }));
}

/** Records what the client tells the platform from now on. */
export async function watchReports(game: Game): Promise<() => Promise<unknown[]>> {
  const reports = await game.page.evaluateHandle(() => {
    const made: unknown[] = [];
    vyrPlatSdk.gameReport = (type, data) => void made.push([type, data]);
    return made;
  });
  return () => reports.jsonValue();
}
