import { LoginGroup } from "@/login/kit/loginArt";
import { colors } from "@/widgets/theme/tokens";
import { greyed } from "../art/filters";
import { emblem } from "../art/icon";
import { type Picture, picture, place } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { skillIcon } from "../art/recipes/skillIcon";
import { text } from "../art/text";
import { defineContent } from "../build/defineContent";
import { cloud, cranes, island, lantern, sky } from "./painting";
import { ageRating, logo, lotus, plate, shiningButton, stateTag } from "./plaques";

function skillCard(icon: Picture, name: string): Picture {
  const style = { size: 17, fill: colors.text, stroke: colors.outline, strokeWidth: 2 };
  return picture(82, 96, place(icon, 41, 37), text(name, 41, 84, style));
}

/** A sex's button while the other one is chosen. */
function unchosen(chosen: Picture): Picture {
  return { ...chosen, body: greyed(chosen.body) };
}

const man = medallion("male", "少侠", { size: 84, tone: "blue" });
const woman = medallion("female", "仙子", { size: 84, tone: "pink" });

export default defineContent({
  images: { "login_bg.webp": sky, "login_island.webp": island },
  groups: { [LoginGroup.loading]: ["login_bg_webp", "login_island_webp"] },
  sheets: {
    loading: {
      group: LoginGroup.loading,
      frames: {
        login_logo: logo,
        login_cloud: cloud,
        login_cranes: cranes,
        login_lantern: lantern,
        loading_lotus: lotus,
        selectserver_age: ageRating,
        selectserver_plate: plate,
      },
    },
    selectserver: {
      group: LoginGroup.servers,
      frames: {
        ...shiningButton("selectserver_start", "开始游戏"),
        new_server: stateTag("新服", "jade"),
        hot_server: stateTag("火爆", "red"),
        close_server: stateTag("维护", 0x7d8a90),
        selectserver_notice: medallion("scroll-unfurled", "公告", { size: 52 }),
        selectserver_repair: medallion("auto-repair", "修复", { size: 52 }),
      },
    },
    selectrole: {
      group: LoginGroup.role,
      frames: {
        ...shiningButton("select_role_enter", "踏入仙途"),
        select_role_title: lettering("创建角色", { size: 44, clouds: true }),
        select_role_man_1: unchosen(man),
        select_role_man_2: man,
        select_role_wuman_1: unchosen(woman),
        select_role_wuman_2: woman,
        select_role_random: picture(44, 44, emblem("perspective-dice-six-faces-five", 22, 22, 38)),
        select_title: lettering("四大绝学 待君参悟", { size: 26, clouds: true }),
        select_role_s_0: skillCard(skillIcon("sword-spin", "cyan", 72), "御剑"),
        select_role_s_1: skillCard(skillIcon("fire-ray", "red", 72), "真火"),
        select_role_s_2: skillCard(skillIcon("lightning-storm", "violet", 72), "天雷"),
        select_role_s_3: skillCard(skillIcon("ice-bolt", "blue", 72), "玄冰"),
      },
    },
  },
});
