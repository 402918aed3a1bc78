/*
 * Assembles the login art into the images, sheets and load groups of three stages: loading, server
 * choice and role creation. Finished pictures from the painting and the plaques are registered
 * directly, while buttons, tags, portraits and skill cards are made here by calling their
 * factories with words and tones. The frame names are the keys by which the art is looked up, so
 * they have to match what the screens ask for.
 */
import { Sex } from "@/core/utils/StringConst";
import { LoginGroup } from "@/login/kit/loginArt";
import { colors } from "@/widgets/theme/tokens";
import { glow, greyed } from "../art/filters";
import { metal } from "../art/gradients";
import { emblem } from "../art/icon";
import { type Picture, picture, place } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { skillIcon } from "../art/recipes/skillIcon";
import { circle } from "../art/svg";
import { text } from "../art/text";
import { defineContent } from "../build/defineContent";
import { dollPortrait } from "../world/doll/pictures";
import { cloud, cranes, island, lantern, sky } from "./painting";
import { ageRating, logo, lotus, plate, shiningButton, stateTag } from "./plaques";

/**
 * Spread first wherever it is adjusted, so that a size or fill given after it wins, as in the
 * portrait buttons.
 */
const NAME_STYLE = { size: 17, fill: colors.text, stroke: colors.outline, strokeWidth: 2 };

function skillCard(icon: Picture, name: string): Picture {
  return picture(82, 96, () => [place(icon, 41, 37), text(name, 41, 84, NAME_STYLE)]);
}

/**
 * Draws one state of a portrait button; the frames ending in _1 are the unchosen state and those
 * in _2 the chosen one. The chosen state glows round both face and rim. In the other, just the
 * face is greyed, since the rim already has a dull metal of its own.
 */
function sexButton(sex: number, name: string, chosen: boolean): Picture {
  const face = place(dollPortrait(sex), 42, 42, 0.76);
  const rim = circle(42, 42, 37, { fill: "none", stroke: metal(chosen ? "gold" : "ink"), strokeWidth: 3 });
  return picture(84, 95, () => [
    chosen ? glow(colors.textGold, 3, face, rim) : [greyed(face), rim],
    text(name, 42, 82, { ...NAME_STYLE, size: 20, fill: chosen ? colors.textGold : colors.textSoft }),
  ]);
}

/**
 * The loading group names its images with an underscore where their file names have a dot, so
 * login_bg.webp is listed as login_bg_webp, and a rename has to be made in both places. Each
 * shiningButton call adds nine frames to its sheet: the plaque and eight glint frames named after
 * it.
 */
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
        select_role_man_1: sexButton(Sex.BOY, "少侠", false),
        select_role_man_2: sexButton(Sex.BOY, "少侠", true),
        select_role_wuman_1: sexButton(Sex.GIRL, "仙子", false),
        select_role_wuman_2: sexButton(Sex.GIRL, "仙子", true),
        select_role_random: picture(44, 44, () => emblem("perspective-dice-six-faces-five", 22, 22, 38)),
        select_title: lettering("四大绝学 待君参悟", { size: 26, clouds: true }),
        select_role_s_0: skillCard(skillIcon("sword-spin", "cyan", 72), "御剑"),
        select_role_s_1: skillCard(skillIcon("fire-ray", "red", 72), "真火"),
        select_role_s_2: skillCard(skillIcon("lightning-storm", "violet", 72), "天雷"),
        select_role_s_3: skillCard(skillIcon("ice-bolt", "blue", 72), "玄冰"),
      },
    },
  },
});
