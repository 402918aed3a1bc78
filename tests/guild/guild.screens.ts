import { createGuild, guildOf } from "@sandbox/server/guild/guilds";
import { admit, apply, settle } from "@sandbox/server/guild/membership";
import { residents } from "@sandbox/server/social/people/people";
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    guildless: { frame: UIConst.FAMILY_SELECT, tabs: { founding: "创立仙盟" } },
    guild: {
      async open(game) {
        await game.onServer((player) => {
          const guild = createGuild(player.world, "云岫", player);
          const free = residents(player.world).filter((person) => !guildOf(person));
          for (const person of free.slice(0, 8)) admit(guild, person);
          for (const person of free.slice(8, 11)) apply(guild, person);
          settle(guild, player);
          return 0;
        });
        await game.openFrame(UIConst.FAMILY);
      },
      close: (game) => game.closeFrame(UIConst.FAMILY),
      tabs: {
        info: "详情",
        members: { open: "成员", popups: { card: "FamilyMemberItem[3]" } },
        applicants: "申请",
      },
    },
  },
});
