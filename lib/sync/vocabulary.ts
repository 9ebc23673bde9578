/** The kinds of record that devices share. */
export const SYNC_ENTITY_TYPES = ['project', 'quotation', 'inventory_state'] as const;

/** What a change does to its record. */
export const SYNC_OPERATIONS = ['upsert', 'delete'] as const;

/** What a member may be in an organisation. */
export const ORGANIZATION_ROLES = ['owner', 'admin', 'operator'] as const;
