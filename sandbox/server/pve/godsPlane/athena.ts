/*
 * Lets a player win the goddess, raise her favour with gifts and give her a name, and shows her on
 * the rank board, in chat and on profiles. Favour is stored as experience, from which the plane
 * works out her grade. A higher grade can unlock events, so activation, gifts, finished events and
 * logins all lead to openEvents. Residents have no stored plane: theirs is built from the hours
 * they have played whenever one is shown.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { eventFinished, storeEvent, triggerEvents } from "@sandbox/server/pve/events";
import { arg, defineServerFeature, ensure, on, type Player, when } from "@sandbox/server/runtime";
import { giveOrMail } from "@sandbox/server/social/mail/mail";
import { isResident } from "@sandbox/server/social/people/people";
import type { Resident } from "@sandbox/server/social/people/Resident";
import { everyWeek, peopleBoard } from "@sandbox/server/social/ranks/RankBoard";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { ATHENA_RANK_REWARDS } from "@/pve/athena/athenaRewards";
import { type AthenaShown, MOST_NAME_LENGTH } from "@/pve/athena/protocol";
import { isGoddessName } from "@/pve/athena/rules";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { isDone } from "@/pve/events/rules";
import { emptyPlaneRecords, GodsPlane } from "@/pve/godsPlane/GodsPlane";
import { ATHENA, GODDESS_GRADE, GoddessOp, PlaneRequest, PlaneSwitch, PlaneTrack } from "@/pve/godsPlane/protocol";
import { canActivateAthena, goddessRow, goddessTasks } from "@/pve/godsPlane/rules/activation";
import { eventChain, eventLevels } from "@/pve/godsPlane/rules/events";
import { calAthenaFaovrCost, favourAttrs, favourGifts, giftVerdict } from "@/pve/godsPlane/rules/favour";
import { RankType } from "@/social/ranks/RankType";
import { isCleanText } from "../../../platform/isCleanText";
import { finishedBy } from "./finishedBy";
import { planeOf, pushPlane } from "./planes";

const VETERAN_GRADE = 12;
const RESIDENT_EXP_PER_HOUR = 120;
const HOURS_BEFORE_ATHENA = 10;
/** What residents call her. Some leave her the name that she has. */
const RESIDENT_NAMES = ["", "", "月见", "星眠", "青鸾", "若水", "望舒", "云栖", "晚晴", "铃兰"];

/** She comes with the first grade of favour. */
function win(player: Player, exp = 0): void {
  // Sets her experience rather than adding to it, so whatever was there is replaced. An ordinary
  // win starts at 0, a veteran with what his grade costs.
  const { athenaActInfo, athenaFavorInfo } = planeOf(player);
  athenaActInfo[PlaneSwitch.Athena] = player.second;
  athenaFavorInfo.exp[ATHENA] = exp;
}

function activate(player: Player): void {
  ensureOpen(player, PlaneSwitch.Athena);
  // Must precede win, which tests nothing itself.
  ensure(canActivateAthena(planeOf(player), finishedBy(player)), "not to be won yet");
  win(player);
  giveOrMail(player, parseGoodsList(String(goddessRow()?.p3 ?? "")), GoodsReason.Reward);
  pushPlane(player, "athenaActInfo");
  pushPlane(player, "athenaFavorInfo");
  // Needs the favour that win has just recorded, since it goes by her grade.
  openEvents(player);
  refreshPower(player);
}

function giveGift(player: Player, tid: number): void {
  const { athenaFavorInfo } = planeOf(player);
  ensure(favourGifts(ATHENA).includes(tid), "not a gift for her");
  // The verdict is reached from the goods held now, and pay returns how many gifts were used. That
  // number times the gift's p1 is the experience gained: 3 gifts worth 50 each add 150.
  const given = pay(
    player,
    giftVerdict(athenaFavorInfo, ATHENA, tid, (goods) => countOf(player, goods)),
  );
  athenaFavorInfo.exp[ATHENA] =
    planeOf(player).getAthenaExp() + given * (TemplateManager.getGoodsTempsById(tid)?.p1 ?? 0);
  pushPlane(player, "athenaFavorInfo");
  // Comes after the new experience is stored, because the gift may have lifted her to a grade that
  // unlocks an event.
  openEvents(player);
  refreshPower(player);
}

function rename(player: Player, name: string): void {
  const plane = planeOf(player);
  // She has to be won before she can be named, and the name must pass both text tests.
  ensure(plane.checkGoddessAct(PlaneSwitch.Athena) && isGoddessName(name) && isCleanText(name), "not a name");
  plane.athenaFavorInfo.name = name;
  pushPlane(player, "athenaFavorInfo");
}

/** Opens the next event of each level that her favour has unlocked, once all before it are done. */
function openEvents(player: Player): void {
  const records = triggerEvents.of(player);
  const grade = planeOf(player).getAthenaGrade();
  for (const [first = 0, needed = 0] of eventLevels()) {
    // The first event in the chain that is not done. If 7 is done in a chain of 7, 8 and 9, this
    // is 8; if all are done it is undefined and the loop goes on to the next level.
    const next = eventChain(first).find((id) => !isDone(records[id]));
    if (grade < needed || next === undefined) continue;
    // An event that is already under way keeps its record, so calling this again does not set it
    // back to open.
    if (!records[next]) storeEvent(player, next, { state: EVENT_OPEN });
    // The levels, too, follow one another.
    return;
  }
}

/**
 * A resident with 15 hours has 5 that count, which makes 600. Up to 10 hours the result is 0
 * instead of a negative number.
 */
const expOfResident = ({ progress }: Resident): number =>
  RESIDENT_EXP_PER_HOUR * Math.max(0, progress.hours - HOURS_BEFORE_ATHENA);

/**
 * Starts from empty records each time and stores nothing. Without experience no entry is written,
 * so the resident appears as someone who has not won her.
 */
function planeOfResident(resident: Resident): GodsPlane {
  const records = emptyPlaneRecords();
  const exp = expOfResident(resident);
  if (exp > 0) records.athenaFavorInfo.exp[ATHENA] = exp;
  return new GodsPlane(records);
}

const shown = (plane: GodsPlane, goddess: number): AthenaShown => ({
  gr: plane.getAthenaGrade(goddess),
  cap: plane.getAthenaCap(goddess),
  p1: plane.getGoldClothesGrade(),
  p2: plane.getStarSignSkillStep(),
});

export default defineServerFeature({
  requests: [
    on(PlaneRequest.activateGoddess, [GoddessOp.Activate, PlaneSwitch.Athena], activate),
    on(PlaneRequest.giveGift, [GoddessOp.Give, ATHENA, arg.count], (player, _op, _goddess, tid) =>
      giveGift(player, tid),
    ),
    on(PlaneRequest.nameGoddess, [GoddessOp.Name, arg.text(MOST_NAME_LENGTH)], (player, _op, name) =>
      rename(player, name),
    ),
  ],
  taskLists: {
    [TaskType.Athena]: {
      isOn: (player) => isOpen(player, PlaneSwitch.Athena),
      offers: (_player, { tid }) => goddessTasks().includes(tid),
    },
  },
  conditions: {
    // The condition may come without a goddess, in which case Athena is meant; otherwise its value
    // is turned into a number.
    [GODDESS_GRADE]: (player, goddess) => planeOf(player).getAthenaGrade(goddess ? Number(goddess) : ATHENA),
  },
  listeners: [when(eventFinished, openEvents)],
  onLogin: openEvents,
  rankBoards: {
    [RankType.ATHENA_RANK]: peopleBoard({
      // Players are ranked by experience, not grade, and residents by the same measure, so that
      // both can stand on one board.
      score: (player) => planeOf(player).getAthenaExp(),
      residentScore: expOfResident,
      entry: (person) => ({
        yn: isResident(person) ? person.chance("athena").pick(RESIDENT_NAMES) : planeOf(person).getGoddessName(),
      }),
      rewards: ATHENA_RANK_REWARDS,
      period: everyWeek,
      mailedAs: () => "天女好感榜",
    }),
  },
  cardStars: { [PlaneTrack.Favour]: (player, goddess) => planeOf(player).getAthenaGrade(goddess) },
  chatShows: { [PlaneTrack.Favour]: (player, goddess) => shown(planeOf(player), goddess) },
  profile(person) {
    const plane = isResident(person) ? planeOfResident(person) : planeOf(person);
    // Below the first grade the profile leaves her out altogether instead of showing zeros.
    return plane.getAthenaGrade() > 0 ? { athena: shown(plane, ATHENA) } : {};
  },
  // Worked out from the present grade, which is why whatever changes her favour calls refreshPower
  // afterwards.
  attributes: (player) => [favourAttrs(ATHENA, planeOf(player).getAthenaGrade())],
  // Goes straight to win, without the switch, the tasks or the activation reward.
  seedVeteran: (player) => win(player, calAthenaFaovrCost(VETERAN_GRADE)),
});
