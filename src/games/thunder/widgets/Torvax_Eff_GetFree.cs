/*
 * Plays the god on the free games card: a looped idle, then a single move with the confirming
 * sound.
 */
namespace Thunder;

/// <summary>Announces the free games, with a thunder god of its own.</summary>
public class Torvax_Eff_GetFree : ConfirmCard
{
    public Skeleton m_spiTorvax;

    public void PlaySpiTorvaxIdle()
    {
        RigmoTool.GetInstance().StopPlayRigmo(m_spiTorvax);
        m_spiTorvax.Set("idle6", true);
    }

    public void PlaySpiTorvax()
    {
        m_spiTorvax.Set("idle7");
        PlaySound(Torvax_SoundClip.torvax_free_confirm);
    }

    public void ChangeGetFreeRigmo()
    {
        if (!Seasonal.TryPlace("Torvax_GetFree_SpiTorvax", m_spiTorvax.Object, out var figure))
            return;
        // The new figure hangs below the old skeleton's object. So only the skeleton is destroyed;
        // removing its object would take the new figure along.
        m_spiTorvax.Destroy();
        m_spiTorvax = figure.Get<Skeleton>();
    }
}
