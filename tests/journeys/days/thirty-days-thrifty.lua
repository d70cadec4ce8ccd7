-- Thirty days of a player who never pays or watches videos. They earn 7 to 9 letters a day, 4.5 to 6 of them without
-- events, quests, dives and daily levels. A short run plays two days.
require "way/days"

local plainRewards = {"reward_chest_level", "reward_chest_extra_words", "reward_chest_aquarium", "calendar_reward",
    "reward_chest_month", "roulette", "reward_chest_gift", "reward_road", "activit"}
local days = long() and 30 or 2
start{date = dayAt(1)}
ads{fill = {interstitial = 1, banner = 1}}
reach(1)
for day = 1, days do
    playDay()
    -- The player comes a little later each day, so that whatever lasts 24 hours has ended.
    comeAgainAt(dayAt(day + 1, ("%02d:%02d"):format(10 + day // 3, day % 3 * 20)))
end

for _, sight in ipairs(sights) do
    if sight.level <= 50 then log(describe(sight)) end
end
local sum, rewards, sources = 0, 0, {}
gains.coins_on_start, gains.welcome_gift = nil, nil
for source in pairs(gains) do sources[#sources + 1] = source end
table.sort(sources)
for _, source in ipairs(sources) do
    sum = sum + gains[source] / days
    for _, plain in ipairs(plainRewards) do
        if source:find(plain, 1, true) then rewards = rewards + gains[source] / days end
    end
    log(("%s: %.2f letters a day"):format(source, gains[source] / days))
end
log(("together: %.2f letters a day"):format(sum))
log(("of that, plain rewards: %.2f"):format(rewards))
check(sum > 0 and (days < 30 or sum >= 7 and sum <= 9 and rewards >= 4.5 and rewards <= 6))
