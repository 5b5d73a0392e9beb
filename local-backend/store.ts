import fs from 'node:fs';
import path from 'node:path';
import { type Path, read, type Tree, write } from './tree';

export interface Change {
  path: Path;
  value: Tree;
}

/**
 * Everything the backend remembers, as one tree: the database, the accounts,
 * the messages, the list of files.
 *
 * With a folder, each write is a line in a journal before anybody hears of it,
 * so that killing the process loses nothing that was acknowledged. At each
 * start the journal is folded into a snapshot.
 */
export class Store {
  private tree: Tree = null;
  private journal: number | undefined;
  private readonly listeners = new Set<(changes: Change[]) => void>();

  constructor(folder?: string) {
    if (!folder) return;
    fs.mkdirSync(folder, { recursive: true });
    this.load(folder);
    this.compact(folder);
  }

  get(...at: string[]): Tree {
    return read(this.tree, at);
  }

  set(at: Path, value: Tree): void {
    this.write([{ path: at, value }]);
  }

  write(changes: Change[]): void {
    if (this.journal !== undefined) fs.appendFileSync(this.journal, `${JSON.stringify(changes)}\n`);
    this.apply(changes);
    for (const listener of [...this.listeners]) listener(changes);
  }

  onWrite(listener: (changes: Change[]) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  close(): void {
    if (this.journal !== undefined) fs.closeSync(this.journal);
    this.journal = undefined;
  }

  private apply(changes: Change[]): void {
    for (const change of changes) this.tree = write(this.tree, change.path, change.value);
  }

  private load(folder: string): void {
    const [snapshot, journal] = ['snapshot.json', 'journal.jsonl'].map((name) => {
      const file = path.join(folder, name);
      return fs.existsSync(file) ? fs.readFileSync(file, 'utf8') : '';
    });
    this.tree = snapshot ? JSON.parse(snapshot) : null;
    // Without its line end, the last line was torn by a kill and never acknowledged.
    for (const line of journal.split('\n').slice(0, -1)) this.apply(JSON.parse(line));
  }

  /** A kill between the two steps is harmless: replaying the journal gives the same tree again. */
  private compact(folder: string): void {
    const snapshot = path.join(folder, 'snapshot.json');
    fs.writeFileSync(`${snapshot}.new`, JSON.stringify(this.tree), { flush: true });
    fs.renameSync(`${snapshot}.new`, snapshot);
    this.journal = fs.openSync(path.join(folder, 'journal.jsonl'), 'w');
  }
}
