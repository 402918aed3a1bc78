import { allMessages } from "../protocol/allMessages";

/** Prints the messages between client and game server: all, or those with this id, or this text in their name or file. */
export default async function protocol([filter = ""]: string[]): Promise<void> {
  const messages = (await allMessages()).filter(({ file, id, name }) =>
    /^\d+$/.test(filter) ? id === Number(filter) : `${file} ${name}`.toLowerCase().includes(filter.toLowerCase()),
  );
  for (const file of new Set(messages.map((message) => message.file))) {
    const lines = messages
      .filter((message) => message.file === file)
      .sort((a, b) => b.kind.localeCompare(a.kind) || a.id - b.id)
      .map(({ kind, id, name, shape, note }) => `  ${kind} ${id}  ${name}  ${shape}${note && `  // ${note}`}`);
    console.log([file, ...lines, ""].join("\n"));
  }
}
