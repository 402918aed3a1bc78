const PLAYER_ID = /\$\{玩家Id\}/;
const PLACEHOLDER = /'\$\{([^}]*)\}'/g;

export interface GmField {
  readonly name: string;
  /** What has been typed in. */
  key: string;
}

/** A command's script, with an input field for each of its placeholders. */
export class GmOrder {
  readonly fields: readonly GmField[];
  private readonly script: string;

  constructor(script = "", uid = 0) {
    this.script = script.replace(PLAYER_ID, String(uid));
    this.fields = Array.from(this.script.matchAll(PLACEHOLDER), ([, name = ""]) => ({ name, key: "" }));
  }

  /** The command with the values as they are now. */
  get text(): string {
    const values = this.fields.map(({ key }) => key);
    return this.script.replace(PLACEHOLDER, () => `'${values.shift()}'`);
  }
}
