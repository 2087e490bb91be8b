/*
 * Holds the menu of the farmer services as plain data: sections contain rows, and each row
 * contains one or two tiles. Tiles are built when the module loads, from the shared palette and
 * the imported icons, and nothing here changes them afterwards.
 */
import type { Component } from 'vue'
import Bell from '~icons/tabler/bell-ringing'
import Broadcast from '~icons/tabler/broadcast'
import Briefcase from '~icons/tabler/briefcase'
import BuildingFactory from '~icons/tabler/building-factory-2'
import ClipboardList from '~icons/tabler/clipboard-list'
import FileSearch from '~icons/tabler/file-search'
import Gavel from '~icons/tabler/gavel'
import HeartHandshake from '~icons/tabler/heart-handshake'
import Home from '~icons/tabler/home-dollar'
import Speakerphone from '~icons/tabler/speakerphone'
import Users from '~icons/tabler/users-group'
import UserSearch from '~icons/tabler/user-search'

/**
 * Neither the address nor the label identifies a tile: 通知公告 and 信息动态 both lead to
 * `./broadcast/index`, and 三资查询 names a section as well as a tile in it.
 */
interface HubTile {
  label: string
  icon: Component
  color: string
  /** Seen from the hub. */
  url: string
}

/**
 * Names and colours are matched by position, so `violet` is the fifth value, `#6d4aa8`. Inserting
 * or moving an entry on one side only would recolour tiles without a type error.
 */
const [blue, green, orange, teal, violet, red] = ['#2e68c8', '#1c7c4a', '#b45309', '#0f766e', '#6d4aa8', '#c8372d']

/**
 * Label, colour and address are all strings, so the compiler does not notice when two of them are
 * swapped; keep the order of the arguments.
 */
const tile = (label: string, icon: Component, color: string, url: string): HubTile => ({ label, icon, color, url })

/** What the hub of the farmer services leads to, row by row. */
export const sections: { title: string; caption: string; rows: HubTile[][] }[] = [
  {
    title: '打工桥',
    caption: '农闲务工',
    rows: [
      [
        tile('求职专区', UserSearch, blue, './workBridge/index'),
        tile('招聘专区', Briefcase, green, './workBridge/index?area=recruit'),
      ],
      [
        tile('农村居民就业', Users, teal, './workBridge/employment'),
        tile('共富流动车间', BuildingFactory, violet, './workBridge/wealth'),
      ],
    ],
  },
  {
    title: '三资查询',
    caption: '拍卖大厅',
    rows: [
      [tile('三资查询', FileSearch, teal, './inquiry/threeCapitals')],
      [tile('拍卖大厅', Gavel, orange, './inquiry/auction'), tile('租赁大厅', Home, blue, './inquiry/lease')],
    ],
  },
  {
    title: '广播机',
    caption: '实时资讯',
    rows: [
      [tile('通知公告', Speakerphone, red, './broadcast/index')],
      [
        tile('信息动态', Broadcast, violet, './broadcast/index'),
        tile('我的订阅', Bell, green, './broadcast/subscribe'),
      ],
    ],
  },
  {
    title: '服务列表',
    caption: '信息服务',
    rows: [
      [
        tile('服务大厅', HeartHandshake, blue, './serve/index'),
        tile('发布服务', ClipboardList, orange, './serve/release'),
      ],
    ],
  },
]
