import { type Player, refuse } from "@sandbox/server/runtime";
import { Refusal } from "@sandbox/server/runtime/api/refuse";
import { CommonPush, type ServerNotice } from "@/core/common/protocol";
import { DrawPush, type DrawSource } from "@/draw/shared/protocol";

const NO_WORDS: ServerNotice = { key: "request_refused" };

/** Runs a draw so that a refusal also tells the client which draw it was, and its buttons work again. */
export function refusable(source: DrawSource, draw: () => void): void {
  try {
    draw();
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    const [id, payload] = error.answer ?? [];
    const tip = id === CommonPush.tip ? (payload as ServerNotice) : NO_WORDS;
    refuse(error.message, DrawPush.refused, { source, tip });
  }
}

/** The same for the handler of a request whose first argument is the source. */
export const refusableBySource =
  <Rest extends unknown[]>(handle: (player: Player, source: DrawSource, ...rest: Rest) => void) =>
  (player: Player, source: DrawSource, ...rest: Rest): void =>
    refusable(source, () => handle(player, source, ...rest));
