/*
 * Builds robot opponents from server data, leads into the map of a mirror fight, and makes up
 * roles that stand in for other players. createMirrorRobot fills in a payload with the player's
 * own skills, while goToMirrorFight needs only the kind and looks up the map and the screen to
 * reopen in MIRROR_ROADS. createExtra takes no attributes from the server: its strength comes from
 * EXTRA and its looks from static data, by the player's grade.
 */
import { mirrorMustwin } from "@/battle/formulas/mirrorMustwin";
import { BattleData } from "@/battle/records/BattleData";
import { RobotVO } from "@/battle/records/RobotVO";
import { RoleVO } from "@/battle/records/RoleVO";
import { UnitType } from "@/battle/records/UnitType";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { Slot } from "@/core/features/Slot";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import { GMath } from "@/core/utils/GMath";
import { Sex } from "@/core/utils/StringConst";
import { StringUtil } from "@/core/utils/StringUtil";
import { clearScreens } from "@/widgets/frame/clearScreens";
import type { UnitAttrs } from "@/world/map/protocol";

type MirrorMap =
  "FAIRY_MAP_ID" | "ARENA_MAP_ID" | "DAN_BATTLE" | "ZHAN_SHEN" | "FENG_SHEN" | "MIRROR_MAP_ID" | "DIRT_REBIRTH";
type FigurePart = "BODY" | "WEAPON" | "MOUNT" | "WING";

declare module "@/core/config/StaticData" {
  interface StaticValues
    extends Record<MirrorMap, number>,
      Record<`ROBOT_${FigurePart}_ID`, string>,
      // These four are read at one index, so that the parts match.
      Record<`ROBOT_${FigurePart}_LIST`, readonly string[]> {
    /** Above these levels of the player, robots wear finer looks, and then random ones with a title. */
    ROBOT_AVATAR_LV: number;
    ROBOT_AVATAR_RANDOM_LV: number;
    ROBOT_APPELL_LIST: readonly number[];
    MOUNT_DEFAULT: string;
  }
}

export const RobotKind = {
  FairyPvp: 1,
  Arena: 2,
  FairyLeader: 3,
  DanBattle: 4,
  WarGodHall: 12,
  SecondHall: 13,
  PalaceSeat: 14,
  DarkShadow: 15,
  Puppet: 16,
  Friend: 17,
} as const;

/** An opponent as the server sends it. */
export type RobotPayload = Partial<Omit<RobotVO, "attr">> & { attr?: UnitAttrs; buff?: number[] };

export const clearRobotPopsSlot = new Slot<() => void>("speech bubbles of robots");

interface MirrorRoad {
  /**
   * A key of StaticData and not the id itself, so the id is read only when the fight is entered.
   */
  map: MirrorMap;
  /** The screen that opens again after the fight. */
  screen?: ScreenId;
  params?: readonly unknown[];
  closesScreens?: boolean;
}

/**
 * The key type is number, so the compiler asks for no entry when RobotKind grows. "stay" means
 * that no map is entered, whereas a kind without an entry goes to MIRROR_MAP_ID, with no screen to
 * reopen and none closed.
 */
const MIRROR_ROADS: Record<number, MirrorRoad | "stay"> = {
  [RobotKind.FairyPvp]: { map: "FAIRY_MAP_ID", screen: UIConst.YUNYOU, closesScreens: true },
  [RobotKind.Arena]: { map: "ARENA_MAP_ID", screen: UIConst.ARENA },
  [RobotKind.FairyLeader]: "stay",
  [RobotKind.DanBattle]: { map: "DAN_BATTLE", screen: UIConst.DAN_BATTLE, closesScreens: true },
  [RobotKind.WarGodHall]: { map: "ZHAN_SHEN", screen: UIConst.ZHANSHENHALL, closesScreens: true },
  // To the second tab.
  [RobotKind.SecondHall]: { map: "FENG_SHEN", screen: UIConst.ZHANSHENHALL, params: [2], closesScreens: true },
  [RobotKind.PalaceSeat]: "stay",
  [RobotKind.DarkShadow]: "stay",
  // To the first page of the fairy who makes the puppets.
  [RobotKind.Puppet]: { map: "DIRT_REBIRTH", screen: UIConst.FIND_FAIRY_PRI, params: [16, 0], closesScreens: true },
  [RobotKind.Friend]: { map: "MIRROR_MAP_ID", screen: "FriendFrame", closesScreens: true },
};

const EXTRA = { hp: 99_999_999, atk: 123_456, atkSpread: 12_345, slowest: 2, fastest: 4 };

/** The copy casts what the player casts, or it would be no match for him at equal power. */
export function createMirrorRobot({ attr = {}, buff, ...fields }: RobotPayload, kind: number): RobotVO {
  // The fixed fields come last, so a type or robotType in the payload can't replace them. attr and
  // buff are kept out of fields, because the robot needs a BattleData and not the plain
  // attributes.
  const robot: RobotVO = Object.assign(new RobotVO(), fields, { type: UnitType.Robot, robotType: kind });
  robot.attr = BattleData.of(attr);
  robot.attr.addBuffList(buff);
  robot.skill = { ...App.skillai.gradesByRow(), ...fields.skill };
  // Comes last, so that mirrorMustwin is handed a robot whose attributes and skills are set.
  robot.mustwin = mirrorMustwin(App.player.playerBattleVo, robot);
  return robot;
}

export function goToMirrorFight(kind: number): void {
  const road = MIRROR_ROADS[kind] ?? { map: "MIRROR_MAP_ID" };
  if (road === "stay") return;
  const mapId = StaticData[road.map];
  if (road.screen) App.ui.enterMapOpenUI(mapId, road.screen, null, false, ...(road.params ?? []));
  App.scene.enter(mapId);
  if (road.closesScreens) clearScreens();
}

/** A made-up player for a boss map or a chat line, dressed like the players of the player's own level. */
export function createExtra(id: number, template?: { relife?: number; ssite?: string }): RoleVO {
  // A template without relife gives 0, but no template at all gives undefined. An empty ssite
  // counts as none, and the player's own is used.
  return Object.assign(new RoleVO(), {
    id,
    type: UnitType.Robot,
    attr: BattleData.of({ hp: EXTRA.hp, atk: EXTRA.atk + GMath.random(0, EXTRA.atkSpread) }),
    speed: Math.round(GMath.random(EXTRA.slowest, EXTRA.fastest)),
    sex: GMath.rate(50) ? Sex.BOY : Sex.GIRL,
    name: (template?.ssite || App.playerVo.ssite) + StringUtil.randomName(),
    relife: template && (template.relife ?? 0),
    model: StaticData.AVATAR_DEFAULT,
    ...looksAt(App.playerVo.grade),
  });
}

/**
 * Both limits are inclusive: were they 100 and 200, level 100 would still get the defaults, 101 to
 * 200 the fixed set, and 201 a random one. Keys that a branch leaves out keep what the new RoleVO
 * gave them.
 */
function looksAt(level: number): Pick<RoleVO, "b" | "w" | "m" | "wing" | "apid"> {
  const data = StaticData;
  if (level <= data.ROBOT_AVATAR_LV) return { w: data.WEAPON_DEFAULT, m: data.MOUNT_DEFAULT, wing: data.WING_DEFAULT };
  if (level <= data.ROBOT_AVATAR_RANDOM_LV) {
    return { b: data.ROBOT_BODY_ID, w: data.ROBOT_WEAPON_ID, m: data.ROBOT_MOUNT_ID, wing: data.ROBOT_WING_ID };
  }
  const apid = data.ROBOT_APPELL_LIST[GMath.randomInt(0, data.ROBOT_APPELL_LIST.length - 1)];
  // The bound comes from the body list alone, so the three other lists need at least as many
  // entries, or the last sets would have undefined parts.
  const set = GMath.randomInt(0, data.ROBOT_BODY_LIST.length - 1);
  return {
    apid,
    b: data.ROBOT_BODY_LIST[set],
    w: data.ROBOT_WEAPON_LIST[set],
    m: data.ROBOT_MOUNT_LIST[set],
    wing: data.ROBOT_WING_LIST[set],
  };
}
