import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { MOST_NAME_LENGTH } from "@/pve/athena/protocol";
import { isGoddessName } from "@/pve/athena/rules";
import { ATHENA, GoddessOp, PlaneRequest, PlaneSwitch } from "@/pve/godsPlane/protocol";
import { canActivateAthena, goddessRow, goddessTasks } from "@/pve/godsPlane/rules/activation";
import { calAthenaFaovrCost, favourAttrs, favourGifts, giftVerdict } from "@/pve/godsPlane/rules/favour";
import { finishedBy } from "./finishedBy";
import { planeOf, pushPlane } from "./planes";

const VETERAN_GRADE = 12;

/** She comes with the first grade of favour. */
function win(player: Player, exp = 0): void {
  const { athenaActInfo, athenaFavorInfo } = planeOf(player);
  athenaActInfo[PlaneSwitch.Athena] = player.second;
  athenaFavorInfo.exp[ATHENA] = exp;
}

function activate(player: Player): void {
  ensureOpen(player, PlaneSwitch.Athena);
  ensure(canActivateAthena(planeOf(player), finishedBy(player)), "not to be won yet");
  win(player);
  give(player, parseGoodsList(String(goddessRow()?.p3 ?? "")), GoodsReason.Reward);
  pushPlane(player, "athenaActInfo");
  pushPlane(player, "athenaFavorInfo");
  refreshPower(player);
}

function giveGift(player: Player, tid: number): void {
  const { athenaFavorInfo } = planeOf(player);
  ensure(favourGifts(ATHENA).includes(tid), "not a gift for her");
  const given = pay(
    player,
    giftVerdict(athenaFavorInfo, ATHENA, tid, (goods) => countOf(player, goods)),
  );
  athenaFavorInfo.exp[ATHENA] =
    planeOf(player).getAthenaExp() + given * (TemplateManager.getGoodsTempsById(tid)?.p1 ?? 0);
  pushPlane(player, "athenaFavorInfo");
  refreshPower(player);
}

function rename(player: Player, name: string): void {
  const plane = planeOf(player);
  ensure(plane.checkGoddessAct(PlaneSwitch.Athena) && isGoddessName(name), "not a name");
  plane.athenaFavorInfo.name = name;
  pushPlane(player, "athenaFavorInfo");
}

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
      offers: (player, { tid }) => isOpen(player, PlaneSwitch.Athena) && goddessTasks().includes(tid),
    },
  },
  attributes: (player) => [favourAttrs(ATHENA, planeOf(player).getAthenaGrade())],
  seedVeteran: (player) => win(player, calAthenaFaovrCost(VETERAN_GRADE)),
});
