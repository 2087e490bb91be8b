/** The script bridge of the government-service host app. */
export interface HostBridge {
  onReady?(ready: () => void): void
  getUiStyle(options: object): Promise<{ uiStyle?: string }>
  ssoTicket?(options: object): Promise<{ result?: boolean; ticketId?: string } | undefined>
  setTitle?(options: { title: string }): Promise<unknown>
  phoneCall(options: { corpId: string }): Promise<unknown>
  openLink(options: { url: string }): Promise<unknown>
  scan(options: { type: 'qrCode' }): Promise<unknown>
  close(): Promise<unknown>
  setLocalStorage(options: { key: string; value: unknown }): Promise<unknown>
  getLocalStorage(options: { key: string }): Promise<unknown>
}

/** The analytics object of the same host. */
export interface HostLog {
  onReady(ready: () => void): void
  sendPV(view: Record<string, string>): void
  record(event: string, kind: string, params: Record<string, string>): void
}

/** What the apps around the web view put into the page; a plain browser has none of it. */
declare global {
  interface Window {
    ZWJSBridge?: HostBridge
    ZwLog?: new (user: { _user_id: string; _user_nick: string }) => HostLog
    App?: Partial<Record<string, (data: unknown) => void>>
    AndroidInterface?: { onMessageReceived?(address: string): void }
    webkit?: { messageHandlers?: Partial<Record<string, { postMessage(data: unknown): void }>> }
  }
}
