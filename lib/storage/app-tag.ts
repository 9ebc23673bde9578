/** Marks the app's own files among those that a user may pick. */
export const APP_TAG = 'TolvarinescaOrbe';
