import { bladeSystem } from "@/advance/blade/bladeSystem";
import { BladeJump } from "@/advance/blade/protocol";
import { fireSystem } from "@/advance/fire/fireSystem";
import { FireJump } from "@/advance/fire/protocol";
import { petSystem } from "@/advance/pet/petSystem";
import { PetJump } from "@/advance/pet/protocol";
import { RideJump } from "@/advance/ride/protocol";
import { rideSystem } from "@/advance/ride/rideSystem";
import { TailsmanJump } from "@/advance/talisman/protocol";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { SOUL_SWITCH, TrumpJump } from "@/advance/trump/protocol";
import type { UpCapRow } from "@/advance/upcap/UpCapGroup";
import { PinionJump } from "@/advance/wings/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import { IconManager } from "@/core/resources/IconManager";
import { BagJump } from "@/items/bag/BagTab";
import { SourceJump } from "@/items/tips/protocol";
import { RoleJump } from "@/role/frame/RoleTab";
import type { Subject } from "../art/icon";
import type { Picture } from "../art/picture";
import { medallion } from "../art/recipes/medallion";
import { defineContent } from "../build/defineContent";

const files: Record<string, Picture> = {};

function way(name: string, subject: Subject, star: number, desc: string, jumpid: number, optype?: number): UpCapRow {
  const icon = `upcap_${jumpid}`;
  files[IconManager.getResultsOpenIcon(icon)] = medallion(subject, name);
  return { icon, star, desc, jumpid, optype };
}

const UPCAP_CONFIGDATA = [
  {
    title: "提升外观",
    list: [
      way("仙翼", "angel-wings", 5, "进阶仙翼，收集幻化", PinionJump.grade, wingSystem.switchId),
      way("灵宠", "fox-head", 4, "喂养灵宠，提升星级", PetJump.grade, petSystem.switchId),
      way("飞剑", "winged-sword", 4, "淬炼飞剑，领悟剑诀", BladeJump.grade, bladeSystem.switchId),
      way("灵火", "flame", 3, "温养灵火，突破品阶", FireJump.grade, fireSystem.switchId),
    ],
  },
  {
    title: "提升法宝",
    list: [
      way("坐骑", "horse-head", 5, "进阶坐骑，激活羁绊", RideJump.grade, rideSystem.switchId),
      way("法器", "ringing-bell", 4, "祭炼法器，领悟天赋", TailsmanJump.grade, talismanSystem.switchId),
      way("器魂", "dragon-orb", 3, "集齐四魄，凝聚器魂", TrumpJump.souls, SOUL_SWITCH),
    ],
  },
  {
    title: "提升装备",
    list: [
      way("穿戴", "breastplate", 5, "换上更好的装备", RoleJump.Equipment),
      way("闯关", "ogre", 4, "击败首领，获取装备", SourceJump.ChapterBoss),
      way("熔炼", "furnace", 3, "熔炼多余的装备", BagJump.Smelting),
    ],
  },
];

export default defineContent({
  texts: { upcap1: "推荐指数", upcap3: "我要变强", public250: "活动尚未开启" },
  staticData: { UPCAP_CONFIGDATA },
  files,
});
