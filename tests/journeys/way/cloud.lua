-- Players who keep their game in an account.

-- A pass phrase may contain any characters, even those that the game cannot draw.
phrase = "sand and salt 🧂"

-- The options of a device whose player has completed this many English levels, and is not new to the game.
function deviceAt(levels, options)
    options = options or {}
    options.saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 50900000, _l_TotalLevelId_en = levels}
    return options
end

function toMenu()
    run(2)
    dismiss()
end

-- The document of the current player's account.
function cloudCopy()
    return document("users/" .. userId())
end

-- Describes the first difference between two tables, or returns nil.
function difference(a, b, place)
    if type(a) ~= "table" or type(b) ~= "table" then
        return a ~= b and (place or "") .. ": " .. tostring(a) .. " and " .. tostring(b) or nil
    end
    for _, keys in ipairs{a, b} do
        for key in pairs(keys) do
            local found = difference(a[key], b[key], (place or "") .. "/" .. key)
            if found then return found end
        end
    end
end

-- Fills in the sign-in sheet and taps one of its buttons. Returns the error that it shows, or nil.
function trySheet(name, secret, button)
    for _, field in ipairs{{"NameField", name}, {"PhraseField", secret}} do
        tap(field[1])
        key "All"
        write(field[2])
    end
    tap(button)
    run(0.2)
    return visible "SignInSheet/Message" and text "SignInSheet/Message" or nil
end
