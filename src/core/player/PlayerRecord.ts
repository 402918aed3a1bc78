/**
 * The player's own values under the server's keys, with their defaults. A feature adds fields of its own, as
 * optional ones: `declare module "@/core/player/PlayerRecord" { interface PlayerRecord { wsp?: number } }`.
 */
export class PlayerRecord {
  uid = 0;
  name = "";
  /** The prefix of generated names. */
  ssite = "";
  signature?: string;
  /** 1 or 2 for a game master. */
  urt?: number;
  /** Set once the player is past the opening scene. */
  newbie?: number;
  /** Set while the player may not chat. */
  forbid = 0;
  /** Not 0 on a rolling server. */
  gunfu?: number;
  /** The day of play, 1 on the day the role was created. */
  days = 0;
  /** 0 without a guild. */
  familyid = 0;

  /** The level, which follows from the total experience `gp`. */
  grade = 0;
  chapter = 1;
  sections = 1;
  use_sections = 1;

  // Currencies; `Currency` has their goods ids.
  gold = 0;
  point = 0;
  gp = 0;
  fairyism = 0;
  lingqi = 0;
  minestoen = 0;
  supmark = 0;
  fcul = 0;
  lingyu = 0;
  diamond = 0;
  sect_dd_count = 0;

  vip = 0;
  svip = 0;
  charge = 0;
  allcharge?: number;
  total_used_point?: number;
  /** Premium currency that was just added. */
  add_point?: number;

  /** The body of the figure. */
  b?: string;
  head = 0;
  currentHead = 0;
  /** The head frames owned: son type to grade. */
  frame: Record<number, number> = {};
  currentFrame = 0;
  /** The bubble of the player's chat lines. */
  chatFrame?: number;
  medalInfo: Record<string, number> = {};
  /** The chapters whose preview reward has been taken. */
  openDict: Record<string, boolean> = {};

  equipBagSize = 200;
  materialBagSize = 1000;
  cardBagSize = 500;
  propBagSize = 500;
  shikigamiBagSize = 200;
  runeBagSize = 100;
  gemBagSize = 200;
  soulBagSize = 200;

  // These mean what the feature that reads them says.
  speed = "";
  n = "";
  tn = "";
  obgp?: number;
  egold?: number;
  minecore?: number;
  exploreexp = 0;
  fdc = 0;
  apid = 0;
  road_g = 0;
  road = 0;
  rgrade = 0;
  relife = 0;
  fmdr = 0;
  sp = 0;
  acvalue = 0;
  acbox = 0;
  chbox = 0;
  award = 0;
  topCou = 0;
  isSect = 0;
  isFrequency = 0;
  login = 0;
  palace = 0;
  pd = 0;
  capacity = 0;
  demon_relam_luck_use = 0;
  scene_revive = 0;
  svip_shop_item = 0;
  it = 0;
  luckcoin = 0;
  red_rope = 0;
  mount_b = 0;
  fly_sword_b = 0;
  spirit_treasure_b = 0;
  marriage_value = 0;
  /** The server second at which the last hunt was used up. */
  sect_dd_count_time = 0;
  fgc = 0;
  fpjt = 0;
  mini_client_rmb = 0;
  task_100230 = 0;
  rbc_1 = 0;
  rbc_2 = 0;
  gai = 0;
  wacts = 0;
}
