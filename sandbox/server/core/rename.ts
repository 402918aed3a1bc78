/*
 * Handles a player's request to take a name and sex together. The request passes a row of checks,
 * each with its own result code; only then is the cost charged, the account updated and the player
 * told. Last of all, the event lets other features react to the new identity.
 */
import { arg, defineServerFeature, on, type Player, refuse, serverEvent } from "@sandbox/server/runtime";
import { CommonPush, RenameResult } from "@/core/common/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush, PlayerRequest } from "@/core/player/protocol";
import { roleNameFault } from "@/core/player/roleName";
import { renameCost } from "@/core/player/rules";
import { Sex } from "@/core/utils/StringConst";
import { isCleanText } from "../../platform/isCleanText";
import { isResidentName } from "../social/people/Resident";
import { canAfford, charge, countOf } from "./goods/inventory";

/** The player has another name, or sex. */
export const renamed = serverEvent();

function rename(player: Player, sex: number, name: string): void {
  const refuseWith = (res: number, reason: string) => refuse(reason, CommonPush.renameResult, { res });
  const holder = player.world.accounts.byName(name);
  const cost = [renameCost((tid) => countOf(player, tid))];

  if (roleNameFault(name) || !isCleanText(name)) refuseWith(RenameResult.BadName, "not a valid name");
  // A name that the player already holds is not taken, so the sex alone can be changed. Residents
  // are asked about only when no account has the name.
  const isTaken = holder ? holder.id !== player.id : isResidentName(name);
  if (isTaken) refuseWith(RenameResult.Taken, "the name is taken");
  // Past the check above, a holder can only be the player.
  if (holder?.sex === sex) refuseWith(RenameResult.Unchanged, "nothing would change");
  if (!canAfford(player, cost)) refuseWith(RenameResult.CannotPay, "cannot pay");

  charge(player, cost, GoodsReason.Rename);
  player.updateAccount({ name, sex });
  player.push(PlayerPush.info, { name, sex });
  player.push(CommonPush.renameResult, { res: RenameResult.Done });
  renamed.emit(player);
}

export default defineServerFeature({
  requests: [on(PlayerRequest.rename, [arg.oneOf([Sex.BOY, Sex.GIRL]), arg.text()], rename)],
});
