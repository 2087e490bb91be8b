import { setting } from '@/api/config'

/** The floor page of the home tab: inside the host in large and in normal type, then in the two other builds. */
export const homePositions = {
  hostElder: setting('HOME_HOST_ELDER', '1722176885753749505'),
  host: setting('HOME_HOST', '1638832748816605186'),
  hw: setting('HOME_HW', '1732590620037414914'),
  other: setting('HOME', '1681687557407875073'),
}
