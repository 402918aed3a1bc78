/** What name plates read of a unit's record. */
export interface PlateRecord {
  id?: number | string;
  uid?: number;
  name?: string;
  nameColor?: number;
  showName?: boolean | number;
  isboss?: boolean | number;
  nodeType?: number;
  attr?: { hp: number; lefthp: number };
  isPlayer?: boolean;
  isRole?: boolean;
  /** The title worn. */
  apid?: number;
  /** The grade of rebirth reached. */
  relife?: number;
  partnerName?: string;
  ownerName?: string;
  camp?: number;
  familyid?: number;
}
