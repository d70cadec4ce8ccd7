-- Thirty days of a player who never pays or watches: 240 to 330 coins' worth a day. A short run plays two.
require "way/days"

local days = tonumber(os.getenv "DAYS") or long() and 30 or 2
start{date = dayAt(1)}
ads{fill = {interstitial = 1, banner = 1}}
reach(1)
for day = 1, days do
    playDay()
    comeAgainAt(dayAt(day + 1))
end

for _, sight in ipairs(sights) do
    if (sight.level or 0) <= 50 then log(tostring(sight.level) .. " " .. sight.place .. ": " .. table.concat(sight.names, " ")) end
end
local sum, sources = 0, {}
gains.coins_on_start, gains.welcome_gift = nil, nil
for source in pairs(gains) do sources[#sources + 1] = source end
table.sort(sources)
for _, source in ipairs(sources) do
    sum = sum + gains[source] / days
    log(("%s: %.1f a day"):format(source, gains[source] / days))
end
log(("together: %.1f a day"):format(sum))
check(not long() or sum >= 240 and sum <= 330)
