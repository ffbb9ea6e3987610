export type PermissionKind = 'location' | 'notification' | 'photo' | 'camera'
/** `undetermined` while the system would still ask the user, `restricted` when no user can give it here. */
export type PermissionStatus = 'authorized' | 'denied' | 'undetermined' | 'restricted'

export interface PermissionsService {
  status(kind: PermissionKind): Promise<PermissionStatus>
  /** Lets the system ask the user. */
  request(kind: PermissionKind): Promise<PermissionStatus>
}
