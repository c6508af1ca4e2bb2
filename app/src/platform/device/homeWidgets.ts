export interface InstalledWidget {
  kind: string
  family: string
}

/** The phone's home screen offers no widget of ours in these builds. */
export const getInstalledWidgets = async (): Promise<InstalledWidget[]> => []
