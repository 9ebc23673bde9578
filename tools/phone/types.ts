/** A view as the native side holds it. */
export interface ViewNode {
  tag: number;
  viewName: string;
  props: Record<string, unknown>;
  /** What React Native gave along, to find its own side of the view again. */
  handle: unknown;
  children: readonly ViewNode[];
}

/** What outlives the app: a later start goes on with it. */
export interface Disk {
  texts: Map<string, string>;
  secrets: Map<string, string>;
  /** Content by address; a folder has none. */
  files: Map<string, string | null>;
}

export interface OpenAlert {
  title?: string;
  message?: string;
  press(button: string): void;
}

export type NativeObject = Record<string, unknown>;

/** An answer of the phone, given what the app calls it with. */
export type Answer = (this: NativeObject, ...given: never[]) => unknown;

/** Answers and values of one native module by name, and those of its classes one level deeper. */
export type ModuleAnswers = Record<string, unknown>;

/** What answers read and change, and walks look at. */
export interface Phone {
  disk: Disk;
  /** The link that opened the app. */
  url: string | null;
  /** What the native side would refuse or the app reports as wrong. A walk ends without any. */
  faults: Set<string>;
  alerts: OpenAlert[];
  /** What the user takes in the system's file picker. */
  pickedFile: { uri: string; name: string; mimeType: string; size: number; lastModified: number } | null;
  /** The disk as Android leaves it when it ends the app behind the camera that was opened last. */
  diskBehindCamera: Disk | null;
  /** The ID token of the account that the user picks at Google; null is a user who picks none. */
  googleIdToken: string | null;
  /** The back button has left the app. */
  left: boolean;
  /** The global object of the app's own script. */
  global: Record<string, unknown>;
  /** Makes an object of a class that an Expo module declares. */
  newObject(module: string, className: string): NativeObject;
}
