/*
 * Draws an HTML page of QR codes for trying out scans, and lets its user recall a batch from
 * there. samplePage picks codes from the shared rows and turns each into a card; codeCard adds the
 * recall form. That form posts a code's id to recallBatch, which stores a recall and answers with
 * the page drawn anew. The recall rows are the ones that traceResult reads, so a recall made here
 * changes what a scan shows.
 */
import { encodeQR } from 'qr'
import { type Call, Content } from '../../call'
import { find } from '../../operations'
import { escape } from '../../pictures/draw'
import { newId } from '../../store'
import { timeText } from '../../time'
import { goods } from '../records/trace'
import { workBatches } from './batches'
import { isBlank, printedText, screenAddress, type TraceCode, traceCodes } from './codes'
import { recalls } from './events'

const foreign = 'https://codes.example.com/LX20260801'

/** What each of the sample codes stands for. */
const kinds: Record<string, string> = {
  HZ7201: '完整记录：种植、加工、检测、流通',
  HZ7204: '鲜菜，没有加工记录',
  HZ7203: '加工食品：酱菜',
  HZ7206: '其他品牌：没有区域品牌授权',
  HZ7202: '已责令召回（红色）',
  HZ7205: '观察中（黄色）',
  HZ7301: '空白码，系列第1枚（起始码）',
  HZ7305: '空白码，系列第5枚（结束码）',
  HZ7309: '同系列中已赋码的一枚',
}

/**
 * The QR code and the link carry the same text, so scanning and clicking lead to the same place.
 * The texts are escaped here, but more is inserted as it is and has to be finished HTML.
 */
function card(text: string, title: string, notes: string, more = '') {
  return `<li><a href="${escape(text)}" target="_blank" rel="noopener">${encodeQR(text, 'svg')}</a><h2>${escape(title)}</h2><p>${escape(notes)}</p>${more}</li>`
}

/**
 * Only status 1 counts, so a batch whose recall has ended can be recalled again.
 */
const isRecalled = ({ batchId }: TraceCode, call: Call) =>
  call.rows(recalls).some((recall) => recall.batchId === batchId && recall.status === 1)

function codeCard(code: TraceCode, call: Call) {
  const item = call.rows(goods).find(({ id }) => id === code.goodsId)
  // Prepared for each code but shown only if it has a batch, since a recall applies to a batch.
  const recall = isRecalled(code, call)
    ? '<button disabled>召回中</button>'
    : `<form method="post" action="codes"><button name="id" value="${escape(code.id)}">监管部门召回这批产品</button></form>`
  // The title falls back in steps: the name of the goods, then a word for blank codes, then one
  // for goods that aren't found.
  return card(
    printedText(code, call),
    item?.title ?? (isBlank(code) ? '空白码' : '未登记产品'),
    kinds[code.sign] ?? `批次 ${code.batchId || '未填写'}`,
    code.batchId ? recall : '',
  )
}

/** Trace codes of every kind to scan from the screen, those that were issued or bound lately first. */
export function samplePage(_: unknown, call: Call) {
  const codes = call.rows(traceCodes)
  // Follows the order of kinds, not that of the rows; a sign without a code adds no card.
  const known = Object.keys(kinds).flatMap((sign) => codes.filter((code) => code.sign === sign))
  // Takes the first eight from the front, where issue puts new codes. Signs listed in kinds are
  // left out, as they would otherwise appear twice.
  const fresh = codes.filter((code) => !isBlank(code) && !kinds[code.sign]).slice(0, 8)
  // Borrows the other fields of the first code, so that the text has the usual form and only its
  // sign is unknown.
  const unknown = printedText({ ...codes[0], sign: 'HZ0000', number: '' }, call)
  const older = [
    ['0', '旧版码：批次作业未完成'],
    ['3', '旧版码：批次作业已完成'],
  ].map(([status, notes]) => {
    const batch = call.rows(workBatches).find((batch) => batch.status === status)
    // Builds an old-style code from the id of the batch and a running number, so that a batch 12
    // would give 12-0001.
    const query = { sourceCode: `${batch?.id}-0001` }
    return card(screenAddress('pages/traceSource/index/index', query, call), batch?.name ?? '', notes)
  })
  const cards = [
    ...[...fresh, ...known].map((code) => codeCard(code, call)),
    card(unknown, '查不到的码', '系统中没有登记'),
    card(foreign, '外地的码', '不是本平台的溯源码'),
    ...older,
  ]
  return new Content(
    'text/html; charset=utf-8',
    `<!doctype html><html lang="zh-CN"><meta name="viewport" content="width=device-width"><title>溯源码样例</title><style>
body{margin:0 auto;max-width:1100px;padding:24px 16px;background:#f5f7f6;color:#1c2421;font:15px/1.5 "PingFang SC","Microsoft YaHei","Noto Sans CJK SC",sans-serif}
h1{margin:0;font-size:22px}ul{display:grid;grid-template-columns:repeat(auto-fill,minmax(210px,1fr));gap:16px;padding:0;list-style:none}
li{padding:16px;border-radius:10px;background:#fff;text-align:center}svg{display:block;width:100%}h2{margin:12px 0 0;font-size:16px}p{margin:4px 0 0;color:#5a6661}
button{margin-top:12px;min-height:36px;padding:0 12px;border:1px solid #c8372d;border-radius:18px;background:none;color:#c8372d;font:inherit;font-size:13px;cursor:pointer}button:disabled{opacity:.6;cursor:default}
</style><script>history.replaceState(null, '')</script><h1>溯源码样例</h1><p>用手机或应用内的“扫一扫”扫描，也可以直接点开。新发放和新赋的码排在最前。</p><ul>${cards.join('')}</ul></html>`,
  )
}

/** Stands in for the regulator's office, where recalls are ordered. */
export function recallBatch({ id }: { id: string }, call: Call) {
  const recalled = find(call.rows(traceCodes), id)
  // Pressing the button again while the recall runs adds no second one; the page is just drawn
  // again.
  if (isRecalled(recalled, call)) return samplePage(undefined, call)
  const { subjectId = '', goodsId, batchId = '' } = recalled
  const isOfBatch = (code: TraceCode) => code.batchId === batchId
  const now = timeText()
  // Goes to the front, where markOf looks first when no recall is running. recallCount covers all
  // codes of the batch, not just the one that was clicked.
  call.rows(recalls).unshift({
    id: newId(),
    recallTime: now,
    subjectId,
    goods: call.rows(goods).find((item) => item.id === goodsId)?.title ?? '',
    batchId,
    recallCount: call.rows(traceCodes).filter(isOfBatch).length,
    reason: '抽检不合格',
    status: 1,
    createTime: now,
  })
  // Drawn after the recall is stored, so the cards of this batch now have the disabled button.
  return samplePage(undefined, call)
}
