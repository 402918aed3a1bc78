/*
 * Makes one labelled medallion for each entry button and publishes them as the frames of the
 * `role` sheet, together with the output name of the equipment jump and the tab's texts.
 */
import { UIConst } from "@/core/ui/UIConst";
import { RoleJump } from "@/role/frame/RoleTab";
import type { RoleEntryName } from "@/role/frame/roleEntries";
import type { Subject } from "../art/icon";
import { medallion } from "../art/recipes/medallion";
import { defineContent } from "../build/defineContent";

/**
 * Typed by `RoleEntryName`, so a name added there fails to compile until it has a subject and a
 * label here.
 */
const ENTRIES: Record<RoleEntryName, [Subject, string]> = {
  pinionBtn: ["feathered-wing", "仙翼"],
  artifactBtn: ["relic-blade", "神兵"],
  fashionBtn: ["hanfu", "时装"],
  petBtn: ["winged-sword", "飞剑"],
  suitBtn: ["lamellar", "套装"],
  runeBtn: ["shoulder-armor", "神装"],
  turnSuitBtn: ["linked-rings", "羁绊"],
  inheritedBtn: ["paw-print", "灵承"],
  petCardBtn: ["fox-head", "灵宠"],
  fireBtn: ["burning-embers", "灵火"],
  seaPetBtn: ["sea-dragon", "异兽"],
  faceMaskBtn: ["opera-mask", "面具"],
  territoryBtn: ["magic-portal", "领域"],
  cpRingBtn: ["big-diamond-ring", "同心戒"],
};

/**
 * The prefix makes the frame's name: `petBtn` becomes `role_petBtn`.
 */
const pictures = Object.entries(ENTRIES).map(([name, [subject, label]]) => [
  `role_${name}`,
  medallion(subject, label, { size: 58 }),
]);

export default defineContent({
  sheets: { role: { group: UIConst.ROLE, frames: Object.fromEntries(pictures) } },
  json: { output: { [RoleJump.Equipment]: "角色" } },
  texts: {
    role_tab: "角色",
    role1: "一键穿戴",
    role9: "没有更好的装备可以穿戴",
    role_attributes: "角色属性",
    role_attribute: "{}　<font color=#41ff28>{}</font>",
  },
});
