/** Whom a quotation or a project is for. Every field may be empty; the client step asks for the name. */
export interface Client {
  nombre: string;
  telefono: string;
  /** Where the work is done. */
  direccion: string;
  proyecto: string;
  notas: string;
}

export const NO_CLIENT: Readonly<Client> = { nombre: '', telefono: '', direccion: '', proyecto: '', notas: '' };
