export interface InstalledWidget {
  kind: string
  family: string
}

/** These builds have no home screen widgets. */
export const getInstalledWidgets = async (): Promise<InstalledWidget[]> => []
