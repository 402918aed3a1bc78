import type { Page } from "@playwright/test";

/** Playwright's own session with the page. There is no public way to it, and any other session has its own settings. */
interface Insides {
  _connection: {
    toImpl(page: Page): { delegate: { _mainFrameSession: { _client: { send(method: string): Promise<unknown> } } } };
  };
}

/**
 * Playwright has the browser report every request and every frame of a socket, content included. The reports pass
 * through two processes and cost a fifth of a journey, and only one that has the page in hand makes use of them.
 */
export async function reportNetwork(page: Page, areWanted: boolean): Promise<void> {
  const { delegate } = (page as unknown as Insides)._connection.toImpl(page);
  await delegate._mainFrameSession._client.send(areWanted ? "Network.enable" : "Network.disable");
}
