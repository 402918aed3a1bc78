import type {
  AffixTemp,
  AppellTemp,
  AttributeTemp,
  AuctionTemp,
  BuffTemp,
  ExploreTaskTemp,
  ForgeTemp,
  GiftPackTemp,
  GoodsTemp,
  LuckTemplate,
  PrivilegeTemp,
  ShareTaskTemp,
  SkillTemp,
  SwitchTemp,
  TaskTemp,
  TriggerConditionTemp,
  TriggerEventTemp,
  UpgradeTemp,
} from "./rows";

/**
 * Table name to row type. A feature adds its own tables:
 *
 *     declare module "@/core/config/Tables" { interface Tables { jumptemp: JumpTemp } }
 */
export interface Tables {
  goodstemp: GoodsTemp;
  attrtemp: AttributeTemp;
  affixattrtemp: AffixTemp;
  upgradetemp: UpgradeTemp;
  /** Preview key ("41_1") to goods text ("100101401,500|100201601,20"). */
  previewtemp: string;
  indulgencegifttemp: GiftPackTemp;
  skilltemp: SkillTemp;
  bufftemp: BuffTemp;
  lucktemp: LuckTemplate;
  triggereventtemp: TriggerEventTemp;
  triggercondtemp: readonly TriggerConditionTemp[];
  appelltemp: AppellTemp;
  forgetemp: ForgeTemp;
  switchtemp: SwitchTemp;
  privilegetemp: PrivilegeTemp;
  tasktemp: TaskTemp;
  exploretasktemp: ExploreTaskTemp;
  sharetasktemp: ShareTaskTemp;
  auctiontemp: AuctionTemp;
}

export type TableName = keyof Tables;

/** The rows of one table by id or key. */
export type Table<Name extends TableName> = Readonly<Record<string, Tables[Name]>>;

export type TableSet = { readonly [Name in TableName]?: Table<Name> };
