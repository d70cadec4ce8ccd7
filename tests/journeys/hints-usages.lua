-- Whatever the documents say: a press opens letters and is paid, or opens nothing and is free.
require "way/hints"

local opens = {
    first_letter = 1, random_letter = 1, first_letter_random = 1, fish_letter = 1, pick_letter = 1, random = 3,
    first_letters = 3, combo_random = 3, combo_fixed = 3, first_letter_exclude_event = 1, random_exclude_event = 3,
    random_letters = 0, pick_word = false,
}
local names = {}
for name in pairs(opens) do names[#names + 1] = name end
table.sort(names)

local animations = {"Missile", "Bubble", "None"}
for index, name in ipairs(names) do
    if index == 1 or closedLetters() < 9 then
        stuckIn(60)
        give{Hint_1 = 50}
    end
    setConfig("hint_usages_config", {Hint1 = {baseMode = name}})
    hintAnimation(animations[index % 3 + 1])
    run(3)
    local before = items "Hint1"
    local count = help(1)
    check(count == (opens[name] or math.max(count, 1)), name .. " opens " .. count)
    check(items "Hint1" == before - math.min(count, 1), name)
end

-- Without a usage there is no button, and no video is offered.
for _, document in ipairs{"hint_usages_config", "hint_rewarded_button_config", "hint_cursor_mechanic_config",
    "rv_cell_hint_config", "no_money_hint_behaviour_config"} do
    setConfig(document, {})
end
setConfig("hint_usages_config", {Hint1 = {baseMode = "FIRST_LETTER"}, Hint2 = {baseMode = "pick_letter"}})
run(3)
back()
awaitMenu()
dismiss()
play()
dismiss()
check(not visible "Hint1Button" and visible "Hint2Button" and not visible "VideoHintButton")
run(5)
check(not visible "HintHand")

-- Another language in the middle of a flight or a choice leaves nothing behind.
for number = 2, 3 do
    stuckIn(60)
    tap("Hint" .. number .. "Button")
    run(0.2)
    language "de"
    dismiss()
    check(not visible "ChooseScreen" and not visible "HintEffect")
end

stuckIn(60)
tap "Hint2Button"
fumble(long() and 300 or 40, 1)
dismiss()
