import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { GM_GIVE_GOODS_ID, type GmCommandInfo, GmPush, GmRequest } from "@/core/common/gmProtocol";
import { CommonPush } from "@/core/common/protocol";

const FIELD = /<([^>]+)>/g;
/** Room for a bulletin and its title, as long as the console takes them. */
const LONGEST_COMMAND = 400;

/** A command's usage, such as "发放物品 <物品Id> <数量>", gives the console its title and its input fields. */
function listCommands(player: Player): GmCommandInfo[] {
  return [...player.world.features.gmCommands].map(([word, { usage }], index) => ({
    id: word === "give" ? GM_GIVE_GOODS_ID : index + 1,
    name: usage.replace(FIELD, "").trim() || word,
    script: [word, ...Array.from(usage.matchAll(FIELD), ([, field]) => `'\${${field}}'`)].join(" "),
  }));
}

/** The way in for the commands that features list under `gm`. */
export default defineServerFeature({
  requests: [
    on(GmRequest.commands, [], (player) => {
      ensure(player.isGameMaster, "not a game master");
      player.push(GmPush.commands, listCommands(player));
    }),
    on(GmRequest.run, [arg.text(LONGEST_COMMAND)], (player, commandText) => {
      ensure(player.isGameMaster, "not a game master");
      player.runGmCommand(commandText);
      player.push(CommonPush.tip, { key: "gm_done" });
    }),
  ],
});
