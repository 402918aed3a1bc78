/*
 * Supplies the dungeon that a couple enters together: its map, its limits, its texts and the
 * frames that announce a floor. The arena is built first, and the static data then refers to it by
 * the same map number.
 */
import { COPY_SCENE } from "@/couple/dungeon/protocol";
import { fadingEnds, horizontal } from "../art/gradients";
import { picture, place } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { lettering } from "../art/recipes/lettering";
import { rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { mapContent } from "../world/maps/mapContent";
import { coupleArena } from "./arena";

/**
 * Goes both into the arena and into CP_CAM_MAP, so the two cannot drift apart.
 */
const DUNGEON_MAP = 31_460;
const maps = mapContent(coupleArena(DUNGEON_MAP, COPY_SCENE, "三生幻境"));

/**
 * A plain bar whose colour fades out towards its ends, to lie behind lettering.
 */
const band = (width: number, height: number, color: number) =>
  picture(width, height, rect(0, 0, width, height, { fill: horizontal(...fadingEnds(color, 0.85, 0.2)) }));
/**
 * One frame per digit, so a floor number is put together from single pictures: 12 needs
 * teamcopy_pass_num_1 and teamcopy_pass_num_2, set between the lead and trail frames.
 */
const digits = Object.fromEntries(
  [..."0123456789"].map((digit) => [`teamcopy_pass_num_${digit}`, lettering(digit, { size: 62 })]),
);

/**
 * In the scene frame the backdrop precedes the title, which would otherwise be hidden; 220 is half
 * of the 440 width.
 */
export default defineContent(maps, {
  staticData: { CP_CAM_MAP: DUNGEON_MAP, CP_CAM_TOTAL_TIME: 180, CP_CAM_VISITS: [2, 3, 50], CP_CAM_LIFE: 0.04 },
  sheets: {
    teamcopy: {
      group: "screens",
      frames: {
        ...digits,
        teamcopy_pass_bg: band(380, 34, 0x4a1838),
        teamcopy_pass_big: band(440, 110, 0x8c1646),
        teamcopy_pass_lead: lettering("第", { size: 46 }),
        teamcopy_pass_trail: lettering("重", { size: 46 }),
        teamcopy_pass_scene: picture(
          440,
          190,
          () => backdrop("mystic", { width: 440, height: 190, seed: "three lives" }).body,
          () => place(lettering("三生幻境", { size: 58, tone: "pink", clouds: true }), 220, 100),
        ),
      },
    },
  },
  texts: {
    cp_cam: "幻境",
    cp_cam_desc: "三生石畔，幻境百重<br/>二人同入，破得越多，收获越丰",
    cp_cam_go: "邀仙侣同往",
    cp_cam_back: "重返幻境",
    cp_cam_best: "最高到达 <font color=#f5c65a>{}</font> 重",
    cp_cam_rewards: "第{}重奖励",
    cp_cam_visits: "今日还可前往 {} 次",
    cp_cam_buy: "花费{}仙玉，今日多去一次？<br/>还可购买 {} 次",
    cp_cam_invited: "{}邀你同闯幻境，要一起去吗？",
    cpcam01: "仙侣此刻无暇前往",
    cpcam02: "已向仙侣发出邀请，静候回音",
    cpcam03: "仙侣不在身边，或正在战斗",
    cpcam08: "今日的次数已用完",
    teamcopy28: "{}秒内取胜，可连破{}重",
  },
});
