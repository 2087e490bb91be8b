import { picture } from '../../pictures/address'

/** A report with the formatting that editors use: headings, lists, a table, a quotation and a picture. */
export const article = (title: string, kind: string) =>
  `<p><strong>${title}</strong>，是近期广大种植户最关心的话题。记者走进白鹭镇标准化基地，看到工人们正在抢抓农时，一派繁忙景象。</p>
<p><img src="${picture(kind, title)}" alt="基地现场"></p>
<h4>一、主要情况</h4>
<p>今年全市紫茎禾芷种植面积达到<span style="color:#1c7c4a">12.6万亩</span>，比去年增加9%，预计亩产可达2200公斤。</p>
<table border="1" style="border-collapse:collapse;width:100%;text-align:center">
<tr style="background:#eef6f0"><th>乡镇</th><th>面积（亩）</th><th>同比</th></tr>
<tr><td>白鹭镇</td><td>8600</td><td>+12%</td></tr>
<tr><td>竹坞镇</td><td>5400</td><td>+6%</td></tr>
<tr><td>云岭镇</td><td>4100</td><td>+3%</td></tr></table>
<h4>二、专家建议</h4>
<ol><li>及时清沟排水，防止田间积水；</li><li>合理追施高钾肥，增强抗逆性；</li><li>做好大棚通风，降低棚内湿度。</li></ol>
<blockquote style="margin:12px 0;padding:8px 12px;border-left:4px solid #7a4a9e;background:#f6f1fa">“管得好不如防得早。”市植保站技术员钱立春说。</blockquote>
<p>下一步，我市将继续扩大订单种植规模，让更多农户在家门口增收。</p>`

/** What offices make known. */
export const notice = (title: string) =>
  `<p>各乡镇（街道）、各有关单位和经营主体：</p>
<p>现将<strong>“${title}”</strong>的有关事项公布如下。</p>
<h4>一、涉及对象</h4>
<p>在本市从事紫茎禾芷种植、加工、储运和销售的企业、农民专业合作社、家庭农场和种植户。</p>
<h4>二、办理方式</h4>
<ol><li>向所在乡镇（街道）农业服务中心提交身份证明和种植面积证明；</li><li>乡镇初审后报市农业农村局复核；</li><li>结果在本栏目公布，公布期为7天。</li></ol>
<h4>三、咨询</h4>
<p>如有疑问或不同意见，请在工作日 8:30-17:30 向市农业农村局反映，电话 0380-8652000。</p>
<p style="text-align:right">澄溪市农业农村局</p>`

/** What the platform tells its users. */
export const announcement = (title: string) =>
  `<p>各位用户：</p><p><strong>${title}</strong>。具体安排会在本栏目及时更新，请留意。</p>
<p>使用中遇到问题，可以在“我的 - 意见反馈”里告诉我们，或在工作日拨打 0380-8652000。</p>`

/** What members write to each other, by title. */
export const posts: Record<string, string> = {
  '今年种苗怎么选？说说我的经验':
    '<p>我家种了十二年禾芷，三个育苗基地的苗都用过。挑苗就看三样：<strong>茎粗、根白、叶不黄</strong>。</p>' +
    '<p>坡地选紫茎二号，耐旱；低洼田还是老品种稳当。第一次下单先要五百株试种，别一口气全换。</p><p>大家今年订的哪家？</p>',
  '求购二手分拣机，有的联系':
    '<p>合作社想收一台二手分拣机，每小时两吨左右就够，五成新以上，能正常开机。</p><p>白鹭镇周边可以自己去拉，价格好商量。</p>',
  大棚番茄坐果率低怎么办:
    '<p>大棚番茄开花不少，坐住的不到一半。白天棚里三十二三度，夜里十度上下，授粉用的是震动棒。</p><p>是温差太大，还是肥给多了？有经验的说说。</p>',
  '禾芷酱菜开放加盟，欢迎考察':
    '<p>梅溪的老坛酱菜，开了八年，现在开放三个加盟点。原料统一配送，做法手把手教。</p><p>周三、周六下午都在厂里，欢迎先来尝尝再谈。</p>',
  '冷库拼车发临岚，每周三趟':
    '<p>周一、三、五晚上八点从澄溪冷库发车到临岚批发市场，还空着四个板位，二到四度全程冷链。</p><p>拼车按板算，当天中午前说一声就行。</p>',
  基地开放日邀请大家来参观:
    '<p>本周六基地开放，上午看育苗大棚和水肥一体机，下午技术员现场答疑。</p><p>带孩子来的可以体验采收，采多少带走多少。</p>',
}
