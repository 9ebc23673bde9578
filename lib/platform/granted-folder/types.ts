/** The public folder that the user grants once, so that documents can be found outside the app. */
export interface GrantedFolder {
  /** False where there is no public copy: then nothing is asked and nothing below is called. */
  readonly available: boolean;
  /** Asks for a folder, starting at the given one ("Documents"). Gives its address, or null when refused. */
  ask(hint: string): Promise<string | null>;
  makeSubfolder(parent: string, name: string): Promise<string>;
  list(folder: string): Promise<string[]>;
  /** Creates an empty file and gives its address; the system may change a name that is taken. */
  createFile(folder: string, name: string, mimeType: string): Promise<string>;
  writeBase64(uri: string, base64: string): Promise<void>;
}
