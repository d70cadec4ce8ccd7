-- A developer at the panel.
require "way/veteran"

Panel = "CheatDialogController"
-- What every field must survive.
BadInputs = {"", "x", "nan", "inf", ("9"):rep(20), "-1"}

function openPanel(page)
    if not visible(Panel) then
        dismiss()
        open(Panel)
        run(0.6)
    end
    if page then choose("Pages", page) end
end

function closePanel()
    tap(Panel .. "/CloseButton")
    run(0.6)
end

function apply(row, value)
    if value then fill(row .. "/Field", value) end
    tap(row .. "/Apply")
end
