/*
 * Keeps how far each player has talked with each character, and pays the rewards found along the
 * conversation. A request names a line; `say` works out the lines that lead to it and appends them
 * to the lasting record, while the end of today's chat lives in a separate daily record. Claiming
 * is a step of its own that looks at the stored lines. Each successful change ends with
 * `pushDialogues`, which joins both records for the client.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
} from "@sandbox/server/runtime";
import { giveOrMail } from "@sandbox/server/social/mail/mail";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { DialogueOp, DialoguePush, type DialogueRecord, PlaneRequest } from "@/pve/godsPlane/protocol";
import { PlotdialogueTempCate } from "@/pve/plotDialogue/PlotdialogueTempCate";
import { type PlotLine, PlotType } from "@/pve/plotDialogue/protocol";
import { isCharacters, linesUpTo } from "@/pve/plotDialogue/rules";
import { BandSwitch } from "@/warband/model/rules";
import { ensureOpen } from "../core/switches";
import { ensureWon } from "./godsPlane/ensureWon";
import { planeOf } from "./godsPlane/planes";

/**
 * `o1` is left out because it lasts for a day; `pushDialogues` adds it from `ends`.
 */
type Dialogue = Omit<DialogueRecord, "o1">;

/** Refuses whoever has not met the character yet. */
const ENSURE_MET: Readonly<Record<number, (player: Player) => void>> = {
  [PlotType.Athena]: ensureWon,
  [PlotType.WarBand]: (player) => ensureOpen(player, BandSwitch.Story),
};

/**
 * In each entry `dp` holds the ids of the lines said, in order, and `rr` those whose reward has
 * been claimed.
 */
const dialogues = playerRecord("plotDialogues", (): Record<number, Dialogue> => ({}));
/** The line at which a chat ended for today, by plot type. */
const ends = dailyRecord("plotDialogueEnds", (): Record<number, number> => ({}));

function dialogueOf(player: Player, plotType: number): Dialogue {
  const book = dialogues.of(player);
  book[plotType] ??= { dp: [], rr: [] };
  return book[plotType];
}

/**
 * Characters without a stored entry are left out of the push. An `o1` of 0 means that the chat has
 * not ended today.
 */
function pushDialogues(player: Player): void {
  const today = ends.of(player);
  const entries = Object.entries(dialogues.of(player));
  player.push(
    DialoguePush.dialogues,
    Object.fromEntries(entries.map(([type, record]) => [type, { ...record, o1: today[Number(type)] ?? 0 }])),
  );
}

const lineOf = (plotType: number, id: number | undefined): PlotLine =>
  found(
    PlotdialogueTempCate.instance.getMasTypeTempByMas(plotType).find((line) => line.id === id),
    "no such line",
  );

/** Stores a line with all that the character has said on the way to it. */
function say(player: Player, line: PlotLine): void {
  ENSURE_MET[line.type]?.(player);
  const { dp } = dialogueOf(player, line.type);
  const way = found(
    linesUpTo(dp, line, (goddess) => planeOf(player).getAthenaGrade(goddess)),
    "out of reach",
  );
  // After the day's end a way is still accepted if it consists of the player's own lines; one line
  // of the character on it refuses the whole way.
  ensure(!ends.of(player)[line.type] || !way.some(isCharacters), "the chat is over for today");
  dp.push(...way.map(({ id }) => id));
}

function sayOwn(player: Player, plotType: number, id: number | undefined): void {
  const line = lineOf(plotType, id);
  // The player may ask for a character's line just to open an empty conversation. Later ones are
  // stored as part of the way to another line.
  ensure(!isCharacters(line) || dialogueOf(player, plotType).dp.length === 0, "not the player's to say");
  say(player, line);
  pushDialogues(player);
}

function endDay(player: Player, plotType: number, id: number | undefined): void {
  const line = lineOf(plotType, id);
  ensure(Boolean(line.reward), "no reward there");
  say(player, line);
  // This must follow `say`: with the end set first, the character's lines on the way to the reward
  // would be refused.
  ends.of(player)[plotType] = line.id;
  pushDialogues(player);
}

function claim(player: Player, plotType: number, id: number | undefined): void {
  const line = lineOf(plotType, id);
  const { dp, rr } = dialogueOf(player, plotType);
  // A line pays if it has been said and is not in `rr`, whether or not the day was ended there.
  ensure(dp.includes(line.id) && !rr.includes(line.id), "nothing to claim");
  rr.push(line.id);
  giveOrMail(player, parseGoodsList(line.reward), GoodsReason.Reward);
  pushDialogues(player);
}

const operation = (op: number, handle: (player: Player, plotType: number, line: number | undefined) => void) =>
  on(PlaneRequest.dialogue, [op, arg.count, arg.optional(arg.count)], (player, _op, plotType, line) =>
    handle(player, plotType, line),
  );

export default defineServerFeature({
  requests: [
    operation(DialogueOp.Say, sayOwn),
    operation(DialogueOp.Claim, claim),
    operation(DialogueOp.Ask, pushDialogues),
    operation(DialogueOp.EndDay, endDay),
  ],
  onNewDay: pushDialogues,
  onLogin: pushDialogues,
});
